/** Phones lack `toSorted`. It is not enumerable, so that loops over an array's keys skip it. */
if (!Array.prototype.toSorted)
  Object.defineProperty(Array.prototype, "toSorted", {
    value: function toSorted<Item>(this: Item[], compare?: (a: Item, b: Item) => number): Item[] {
      return [...this].sort(compare);
    },
    configurable: true,
    writable: true,
  });

export {};
