/** Key of a cached record as a row of a list. */
export const getCacheListKey = ({ __typename, id }: { __typename: string; id: number | string }) =>
  `${__typename}:${id}`;
