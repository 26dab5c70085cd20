/** Whether a value has the type of the example. Null and undefined stand for any type. */
export const isOfKind = (value: unknown, example: unknown): boolean =>
  example === null ||
  example === undefined ||
  (value !== null && typeof value === typeof example && Array.isArray(value) === Array.isArray(example));
