/** An immutable, ordered list of values with set operations; a plain record like `OrderedMap`. */
export type OrderedSet<T> = {
  _plioType: "PlioSet";
  /**
   * Shared with the list given to `OrderedSet`, which is not copied, so that list must not be
   * changed afterwards.
   */
  values: T[];

  has(value: T): boolean;
  contains(value: T): boolean;
  first(): T | undefined;
  add(value: T): OrderedSet<T>;
  delete(value: T): OrderedSet<T>;
  remove(value: T): OrderedSet<T>;
  clear(): OrderedSet<T>;
  subtract(list: readonly T[]): OrderedSet<T>;
  valueSeq(): { toArray: () => T[] };
  toArray(): T[];
  count(): number;
};

type AnySet = OrderedSet<unknown>;

const operations = {
  // Objects are found by identity: an equal copy does not count as the same value.
  has(this: AnySet, value: unknown) {
    return this.values.includes(value);
  },
  contains(this: AnySet, value: unknown) {
    return this.values.includes(value);
  },
  first(this: AnySet) {
    return this.values[0];
  },
  // A value that is already there keeps its place. Adding "b" to "a", "a" gives "a", "b".
  add(this: AnySet, value: unknown) {
    return create([...new Set([...this.values, value])]);
  },
  delete(this: AnySet, value: unknown) {
    return this.subtract([value]);
  },
  remove(this: AnySet, value: unknown) {
    return this.subtract([value]);
  },
  clear() {
    return create([]);
  },
  // Removes every occurrence of a listed value, and ignores listed values that are not in the set.
  subtract(this: AnySet, list: readonly unknown[]) {
    const gone = new Set(list);
    return create(this.values.filter((value) => !gone.has(value)));
  },
  valueSeq(this: AnySet) {
    return { toArray: () => this.values };
  },
  // Returns the set's own array, as `valueSeq` does, so callers must copy it before sorting or
  // changing it.
  toArray(this: AnySet) {
    return this.values;
  },
  count(this: AnySet) {
    return this.values.length;
  },
};

const create = (values: unknown[]): AnySet => ({ _plioType: "PlioSet", values, ...operations }) as AnySet;

/** Keeps repeated values of the list, until the set is changed. */
export const OrderedSet = <T>(values: T[] = []): OrderedSet<T> => create(values) as unknown as OrderedSet<T>;
