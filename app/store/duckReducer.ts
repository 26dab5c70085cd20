import { Immer } from "immer";
import type { State } from "./initialState";
import type { PlainAction } from "./liveStore";
import type { Duck, HandlerMap } from "./duck";

// No freezing, because the state contains objects that others still change, such as the navigator's routes.
const copyOnWrite = new Immer({ autoFreeze: false });

/** Parts that `edit` does not change stay the same objects. */
export const editState = (state: State, edit: (workingCopy: State) => State | void): State =>
  copyOnWrite.produce(state, (workingCopy) => edit(workingCopy as State) || undefined);

export const reduceByStatus = <Request, Completed>(
  actionRootName: string,
  handlers: HandlerMap<Request, Completed>,
): Duck["reducer"] => {
  const byStatus = new Map(Object.entries(handlers));
  return function returnedReducer(state, action) {
    if (action.type !== actionRootName) return state;
    const handle = byStatus.get(action.status as string) as
      ((state: State, action: PlainAction) => State | void) | undefined;
    return handle ? editState(state, (workingCopy) => handle(workingCopy, action)) : state;
  };
};
