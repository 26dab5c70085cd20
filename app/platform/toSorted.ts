/** Phones sort arrays in place only. Not enumerable, so that no loop over an array's keys meets it. */
if (!Array.prototype.toSorted)
  Object.defineProperty(Array.prototype, "toSorted", {
    value: function toSorted<Item>(this: Item[], compare?: (a: Item, b: Item) => number): Item[] {
      return [...this].sort(compare);
    },
    configurable: true,
    writable: true,
  });

export {};
