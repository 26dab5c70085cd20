import { useState } from "react";

/** The latest value from the time when `counts` was true: what is closing goes on looking as it did. */
export const useLastWhile = <Value>(counts: boolean, value: Value): Value => {
  const [last, setLast] = useState(value);
  if (counts && !Object.is(last, value)) setLast(value);
  return counts ? value : last;
};
