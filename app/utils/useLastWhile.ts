import { useState } from "react";

/** Keeps the last value while `counts` is false, so that a closing view does not change. */
export const useLastWhile = <Value>(counts: boolean, value: Value): Value => {
  const [last, setLast] = useState(value);
  if (counts && !Object.is(last, value)) setLast(value);
  return counts ? value : last;
};
