/** Whether a value has the type of the example. If that is null or undefined, any type will do. */
export const isOfKind = (value: unknown, example: unknown): boolean =>
  example === null ||
  example === undefined ||
  (value !== null && typeof value === typeof example && Array.isArray(value) === Array.isArray(example));
