/**
 * The functions of native modules. The files of this folder add theirs here. All other functions return an empty value
 * of the type that the module's source declares.
 */
type Methods = Record<string, (...words: any[]) => unknown>;

/** React Native's modules, by name. */
export const modules: Record<string, { constants?: object; methods?: Methods } | undefined> = {};

/** Expo's modules, by name. A class is a function that gets an empty class and returns the complete one. */
export const expoModules: Record<string, Record<string, unknown> | undefined> = {};

export const answer = (name: string, methods: Methods, constants?: object) => {
  const earlier = modules[name];
  modules[name] = {
    methods: { ...earlier?.methods, ...methods },
    constants: { ...earlier?.constants, ...constants },
  };
};
