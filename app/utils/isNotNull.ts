/**
 * Narrows the type too, for use in filters; undefined passes.
 */
export const isNotNull = <T>(value: T | null): value is T => value !== null;
