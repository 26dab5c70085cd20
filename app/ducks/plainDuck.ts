import type { ActionName, Fields } from "@/requests/request";
import type { State } from "@/store/initialState";
import type { PlainAction } from "@/store/liveStore";
import type { Duck } from "@/store/duck";
import { editState } from "@/store/duckReducer";

/** A duck without a worker: its reducer acts on every action of the type, whatever its status. */
export const plainDuck = <Name extends ActionName>({
  actionRootName,
  reducer,
}: {
  actionRootName: Name;
  reducer: (state: State, action: PlainAction & Fields<Name>) => State | void;
}): Duck<Name> => ({
  actionRootName,
  reducer: (state, action) =>
    action.type === actionRootName
      ? editState(state, (workingCopy) => reducer(workingCopy, action as PlainAction & Fields<Name>))
      : state,
});
