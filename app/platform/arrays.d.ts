/** The newer array methods that phones have. The types of ES2023 would wrongly add them to typed arrays too. */
interface NewerArray<Item> {
  findLast<Found extends Item>(is: (item: Item, index: number) => item is Found): Found | undefined;
  findLast(is: (item: Item, index: number) => unknown): Item | undefined;
  findLastIndex(is: (item: Item, index: number) => unknown): number;
  toReversed(): Item[];
  toSorted(compare?: (a: Item, b: Item) => number): Item[];
  toSpliced(start: number, deleteCount: number, ...added: Item[]): Item[];
  with(index: number, item: Item): Item[];
}
interface Array<T> extends NewerArray<T> {}
interface ReadonlyArray<T> extends NewerArray<T> {}
