/** Whether a value can stand where this example does. Null and nothing are examples of everything. */
export const isOfKind = (value: unknown, example: unknown): boolean =>
  example === null ||
  example === undefined ||
  (value !== null && typeof value === typeof example && Array.isArray(value) === Array.isArray(example));
