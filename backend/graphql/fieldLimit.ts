/** A call that asks for the same thing thousands of times keeps everybody else waiting. */
import { Kind, visit, type DocumentNode, type SelectionSetNode } from "graphql";

/** Lists within lists multiply, so what is asked for in all has an end too: three times what the app ever needs. */
const MOST = { sideBySide: 50, inAll: 500 };

type Size = typeof MOST;

export const hasTooManyFields = (document: DocumentNode): boolean => {
  const fragments = new Map(
    document.definitions.flatMap((node) =>
      node.kind === Kind.FRAGMENT_DEFINITION ? [[node.name.value, node.selectionSet]] : [],
    ),
  );
  const sizes = new Map<SelectionSetNode, Size>();
  const measure = (set: SelectionSetNode | undefined): Size => {
    const known = set && sizes.get(set);
    const size = known ?? { sideBySide: 0, inAll: 0 };
    if (!set || known) return size;
    // A fragment may name itself; the language's own rules refuse that later.
    sizes.set(set, size);
    for (const node of set.selections) {
      const isField = node.kind === Kind.FIELD;
      const inner = measure(
        node.kind === Kind.FRAGMENT_SPREAD ? fragments.get(node.name.value) : node.selectionSet,
      );
      size.sideBySide += isField ? 1 : inner.sideBySide;
      size.inAll += inner.inAll + Number(isField);
    }
    return size;
  };

  let isTooMany = false;
  visit(document, {
    SelectionSet: (set) => {
      const { sideBySide, inAll } = measure(set);
      isTooMany ||= sideBySide > MOST.sideBySide || inAll > MOST.inAll;
    },
  });
  return isTooMany;
};
