/**
 * An object that is made when it is first read: for large tables in modules that load at the start of the app.
 * It can be read and called like the real one, but its fields cannot be listed.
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
