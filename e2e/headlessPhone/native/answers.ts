/**
 * What native modules answer. Each file of this folder enters what it knows; everything else is answered by an empty
 * value of the type that the module's own source names.
 */
type Methods = Record<string, (...words: any[]) => unknown>;

/** React Native's modules, by name. */
export const modules: Record<string, { constants?: object; methods?: Methods } | undefined> = {};

/** Expo's modules, by name: functions, values, and classes made from empty ones. */
export const expoModules: Record<string, Record<string, unknown> | undefined> = {};

export const answer = (name: string, methods: Methods, constants?: object) => {
  const earlier = modules[name];
  modules[name] = {
    methods: { ...earlier?.methods, ...methods },
    constants: { ...earlier?.constants, ...constants },
  };
};
