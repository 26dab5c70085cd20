/** Ids of the items that an avatar wears. Lists from the server may contain nulls. */
export type Avatar = readonly (number | null)[];
