/** React key for a list row that shows a cached record. */
export const getCacheListKey = ({ __typename, id }: { __typename: string; id: number | string }) =>
  `${__typename}:${id}`;
