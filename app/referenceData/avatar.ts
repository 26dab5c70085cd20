/** Ids of the items that somebody wears. Lists from the server may have holes. */
export type Avatar = readonly (number | null)[];
