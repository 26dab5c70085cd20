/** Identifies a record until the server gives it an id. It is a fraction, and the server's ids are whole numbers. */
export const optimisticId = () => Math.random();

/** Server ids fit into 32 bits. */
export const isOptimisticId = (id: unknown) => id !== Number(id) || (id | 0) !== id;
