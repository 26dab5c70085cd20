/** Recognizes calls that ask for the same things so often that all other calls would have to wait. */
import { Kind, visit, type DocumentNode, type SelectionSetNode } from "graphql";

/** `inAll` is needed because lists within lists multiply. It is three times what the app ever asks for. */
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
    // Stored before its fields are counted, because a fragment may contain itself, which GraphQL refuses only later.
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
