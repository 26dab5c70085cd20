/** Identifies a record until the server gives it an id. Those are whole numbers. */
export const optimisticId = () => Math.random();

/** Server ids fit into 32 bits. */
export const isOptimisticId = (id: unknown) => id !== Number(id) || (id | 0) !== id;
