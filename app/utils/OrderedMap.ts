/**
 * An immutable map that keeps the order of its keys. It is a plain record, so it can be stored as JSON and edited
 * copy-on-write.
 */
export type Key = string | number;
type Direction = "asc" | "desc";
type Compare<T> = (a: T, b: T) => number;

/**
 * `allIds` holds the order and the original type of the keys, `byId` the values. Both must
 * describe the same entries, so an operation that adds or removes a key changes both.
 */
export type OrderedMap<K extends Key, V> = {
  _plioType: "PlioMap";
  /**
   * Marks the record as a map, since there is no class to test for.
   */
  byId: Record<string, V>;
  /**
   * Must not contain a key twice, or the methods that walk it would visit that entry twice.
   */
  allIds: K[];

  set(key: K, value: V): OrderedMap<K, V>;
  delete(key: K): OrderedMap<K, V>;
  remove(key: K): OrderedMap<K, V>;
  deleteAll(keys: readonly K[]): OrderedMap<K, V>;
  merge(other: OrderedMap<K, V>): OrderedMap<K, V>;
  setIn<F extends keyof V>(path: readonly [K, F], value: V[F]): OrderedMap<K, V>;
  updateIn<F extends keyof V>(
    path: readonly [K, F],
    updater: (value: V[F] | undefined) => V[F],
  ): OrderedMap<K, V>;

  /** Finds nothing under an empty key: null, 0 or an empty text. */
  get(key: Key | null | undefined): V | undefined;
  has(key: Key | null | undefined): boolean;
  first(): V | undefined;
  /** `[key, field]`, or `[key, field, innerKey, innerField]` if the field contains another map. */
  getIn(path: readonly Key[], fallback?: unknown): unknown;
  keys(): K[];
  values(): V[];
  toArray(): [K, V][];
  isEmpty(): boolean;
  count(): number;
  find(pred: (value: V, key: K) => boolean): V | undefined;
  /** Of several values with the greatest score, this returns the last one. */
  maxBy(scoreOf: (value: V, key: K) => number): V | undefined;
  forEach(fn: (value: V, key: K) => void): void;

  map<W>(fn: (value: V, key: K) => W): OrderedMap<K, W>;
  filter(pred: (value: V, key: K) => boolean): OrderedMap<K, V>;
  sort(compare: Compare<V>): OrderedMap<K, V>;
  sortBy<S>(keyOf: (value: V, key: K) => S, compare?: Compare<S>): OrderedMap<K, V>;
  orderBy(specs: readonly (readonly [(value: V) => unknown, Direction])[]): OrderedMap<K, V>;
  take(n: number): OrderedMap<K, V>;
};

type AnyMap = OrderedMap<Key, unknown>;
type AnyRecord = Record<string, unknown>;

/**
 * Without this test, a key such as "constructor" would return what the record inherits.
 */
const own = <V>(byId: Record<string, V>, key: Key) => (Object.hasOwn(byId, key) ? byId[key] : undefined);

const isMap = (value: unknown): value is AnyMap =>
  typeof value === "object" && value !== null && (value as AnyRecord)._plioType === "PlioMap";

/**
 * The cast is just for the compiler: texts are compared as texts. Values that are neither less nor
 * greater, such as undefined and 3, count as equal.
 */
const ascending = (a: unknown, b: unknown) => {
  const [x, y] = [a, b] as [number, number];
  return x < y ? -1 : x > y ? 1 : 0;
};

/** Like `ascending`, but missing values come last. */
const ascendingMissingLast = (a: unknown, b: unknown) =>
  Number(a === undefined || a === null) - Number(b === undefined || b === null) || ascending(a, b);

/**
 * Builds a new record with only these keys, so that dropped values do not stay behind in `byId`.
 */
const pick = (map: AnyMap, allIds: Key[]) =>
  create(Object.fromEntries(allIds.map((key) => [key, own(map.byId, key)])), allIds);

/**
 * The methods find their map through `this`, so they must be called on a map and not passed around
 * detached.
 */
const operations = {
  // A key that is already there keeps its place, and a new one goes to the end.
  set(this: AnyMap, key: Key, value: unknown) {
    return create(
      { ...this.byId, [key]: value },
      this.allIds.includes(key) ? this.allIds : [...this.allIds, key],
    );
  },
  delete(this: AnyMap, key: Key) {
    const byId = { ...this.byId };
    delete byId[key];
    return create(
      byId,
      this.allIds.filter((id) => id !== key),
    );
  },
  remove(this: AnyMap, key: Key) {
    return this.delete(key);
  },
  deleteAll(this: AnyMap, keys: readonly Key[]) {
    const gone = new Set(keys);
    return pick(
      this,
      this.allIds.filter((id) => !gone.has(id)),
    );
  },
  // Values of the other map win, but shared keys keep their place here: keys 1, 2 merged with 2, 0
  // give 1, 2, 0.
  merge(this: AnyMap, other: AnyMap) {
    return create({ ...this.byId, ...other.byId }, [...new Set([...this.allIds, ...other.allIds])]);
  },
  // Spreading undefined adds nothing, so a missing record is created with this one field.
  setIn(this: AnyMap, [key, field]: readonly [Key, string], value: unknown) {
    return this.set(key, { ...(own(this.byId, key) as AnyRecord | undefined), [field]: value });
  },
  updateIn(this: AnyMap, [key, field]: readonly [Key, string], updater: (value: unknown) => unknown) {
    const record = own(this.byId, key) as AnyRecord | undefined;
    return this.set(key, { ...record, [field]: updater(record?.[field]) });
  },

  get(this: AnyMap, key: Key | null | undefined) {
    return key ? own(this.byId, key) : undefined;
  },
  // Searches the keys with their type, unlike `get`: with the key 1 in the map, `has("1")` is
  // false.
  has(this: AnyMap, key: Key | null | undefined) {
    return key ? this.allIds.includes(key) : false;
  },
  // Reads the value directly and not through `get`, which would find nothing if the first key were
  // 0 or an empty text.
  first(this: AnyMap) {
    const [key] = this.allIds;
    return key === undefined ? undefined : own(this.byId, key);
  },
  getIn(this: AnyMap, path: readonly Key[], fallback?: unknown) {
    if (path.length !== 2 && path.length !== 4) return undefined;
    const [key, field, innerKey, innerField] = path;
    const value = (this.get(key) as AnyRecord | null | undefined)?.[field!];
    // Only null and undefined give way to the fallback. A stored 0, false or empty text is
    // returned as it is.
    if (path.length === 2) return value ?? fallback;
    if (!isMap(value)) return fallback;
    return (value.get(innerKey) as AnyRecord | null | undefined)?.[innerField!] ?? fallback;
  },
  // This is the map's own array, not a copy. Sorting or changing it in place would change the map,
  // and others that share the array.
  keys(this: AnyMap) {
    return this.allIds;
  },
  values(this: AnyMap) {
    return this.allIds.map((key) => own(this.byId, key));
  },
  toArray(this: AnyMap) {
    return this.allIds.map((key) => [key, own(this.byId, key)]);
  },
  isEmpty(this: AnyMap) {
    return this.allIds.length === 0;
  },
  count(this: AnyMap) {
    return this.allIds.length;
  },
  find(this: AnyMap, pred: (value: unknown, key: Key) => boolean) {
    return this.get(this.allIds.find((key) => pred(own(this.byId, key), key)));
  },
  maxBy(this: AnyMap, scoreOf: (value: unknown, key: Key) => number) {
    let best: { value: unknown; score: number } | undefined;
    for (const [key, value] of this.toArray()) {
      const score = scoreOf(value, key);
      // An equal score replaces the best one so far: with scores 3, 5, 5 the third value wins. An
      // empty map leaves `best` undefined.
      if (!best || !(best.score > score)) best = { value, score };
    }
    return best?.value;
  },
  forEach(this: AnyMap, fn: (value: unknown, key: Key) => void) {
    for (const [key, value] of this.toArray()) fn(value, key);
  },

  // The keys do not change, so the new map can share the order array.
  map(this: AnyMap, fn: (value: unknown, key: Key) => unknown) {
    return create(
      Object.fromEntries(this.toArray().map(([key, value]) => [key, fn(value, key)])),
      this.allIds,
    );
  },
  filter(this: AnyMap, pred: (value: unknown, key: Key) => boolean) {
    return pick(
      this,
      this.allIds.filter((key) => pred(own(this.byId, key), key)),
    );
  },
  sort(this: AnyMap, compare: Compare<unknown>) {
    return this.sortBy((value) => value, compare);
  },
  // Each sort key is computed once, before sorting. Sorting in place touches the temporary list
  // alone, and entries that compare as equal keep their order. The values stay the same, so `byId`
  // is shared.
  sortBy(this: AnyMap, keyOf: (value: unknown, key: Key) => unknown, compare: Compare<unknown> = ascending) {
    const keyed = this.toArray().map(([key, value]) => ({ key, sortKey: keyOf(value, key) }));
    keyed.sort((a, b) => compare(a.sortKey, b.sortKey));
    return create(
      this.byId,
      keyed.map(({ key }) => key),
    );
  },
  // The sort key of an entry is a list with one part for each spec, in the same order as the
  // specs.
  orderBy(this: AnyMap, specs: readonly (readonly [(value: unknown) => unknown, Direction])[]) {
    return this.sortBy(
      (value) => specs.map(([keyOf]) => keyOf(value)),
      (a, b) => {
        // The first part that differs decides, and later specs only break ties. "desc" reverses
        // the whole result, so missing values, last in "asc", come first there.
        for (const [i, [, direction]] of specs.entries()) {
          const order = ascendingMissingLast(a[i], b[i]);
          if (order !== 0) return direction === "desc" ? -order : order;
        }
        return 0;
      },
    );
  },
  // If `n` is greater than the count, the result has all entries.
  take(this: AnyMap, n: number) {
    return pick(this, this.allIds.slice(0, n));
  },
};

/**
 * The methods are copied into each map as its own fields, so a spread copy of a map has them too.
 * JSON leaves functions out, so parsed text has the data without the methods.
 */
const create = (byId: Record<string, unknown>, allIds: Key[]): AnyMap =>
  ({ _plioType: "PlioMap", byId, allIds, ...operations }) as AnyMap;

/**
 * The first two signatures give the general key type. With the last alone, the keys 7 and 2 would
 * be inferred as `7 | 2`, and other numbers would be refused.
 */
type MakeOrderedMap = {
  <V>(entries: readonly (readonly [number, V])[]): OrderedMap<number, V>;
  <V>(entries: readonly (readonly [string, V])[]): OrderedMap<string, V>;
  <K extends Key, V>(entries?: readonly (readonly [K, V])[]): OrderedMap<K, V>;
};

/**
 * For a repeated key, the record keeps the last value and the set of keys the first place: 1 "a",
 * 2 "b", 1 "c" becomes 1 "c", 2 "b".
 */
export const OrderedMap = ((entries: readonly (readonly [Key, unknown])[] = []) =>
  create(Object.fromEntries(entries), [...new Set(entries.map(([key]) => key))])) as MakeOrderedMap;
