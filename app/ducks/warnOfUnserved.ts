import type { Middleware } from "redux";
import type { PlainAction } from "@/store/liveStore";
import { isPlain } from "./plainDuck";
import { isServed } from "./runRequest";

/** For whoever builds: a request that no duck serves would otherwise just do nothing. */
export const warnOfUnserved: Middleware = () => (next) => (action) => {
  const { type, status } = action as PlainAction;
  if (status === "RUN" && !isServed(type) && !isPlain(type))
    console.warn(`No duck serves the request ${type}`);
  return next(action);
};
