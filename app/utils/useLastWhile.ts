import { useState } from "react";

/** What is on its way out looks as it did: the latest value from while it still counted. */
export const useLastWhile = <Value>(counts: boolean, value: Value): Value => {
  const [last, setLast] = useState(value);
  if (counts && !Object.is(last, value)) setLast(value);
  return counts ? value : last;
};
