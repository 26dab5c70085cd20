/** A call that asks for the same thing thousands of times keeps everybody else waiting. */
import { Kind, visit, type DocumentNode, type SelectionSetNode } from "graphql";

const MOST_FIELDS = 50;

export const hasTooManyFields = (document: DocumentNode): boolean => {
  const fragments = new Map(
    document.definitions.flatMap((node) =>
      node.kind === Kind.FRAGMENT_DEFINITION ? [[node.name.value, node.selectionSet]] : [],
    ),
  );
  const counts = new Map<SelectionSetNode, number>();
  const count = (set: SelectionSetNode): number => {
    const known = counts.get(set);
    if (known !== undefined) return known;
    // A fragment may name itself; the language's own rules refuse that later.
    counts.set(set, 0);
    const sizes = set.selections.map((node) => {
      if (node.kind === Kind.FIELD) return 1;
      const inner = node.kind === Kind.INLINE_FRAGMENT ? node.selectionSet : fragments.get(node.name.value);
      return inner ? count(inner) : 0;
    });
    const sum = sizes.reduce((total, size) => total + size, 0);
    counts.set(set, sum);
    return sum;
  };

  let isTooMany = false;
  visit(document, {
    SelectionSet: (set) => {
      isTooMany ||= count(set) > MOST_FIELDS;
    },
  });
  return isTooMany;
};
