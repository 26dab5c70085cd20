/**
 * An object that is only made when it is first read. For large tables in modules that load at the start of the app.
 * Its fields can be read and its methods called, but the fields cannot be listed.
 */
export const lazily = <T extends object>(make: () => T): T => {
  let made: T | undefined;
  return new Proxy({} as T, {
    get: (_, key) => {
      made ??= make();
      const value: unknown = Reflect.get(made, key);
      return typeof value === "function" ? value.bind(made) : value;
    },
  });
};
