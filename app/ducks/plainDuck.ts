import type { State } from "@/store/initialState";
import type { PlainAction } from "@/store/liveStore";
import type { Duck } from "@/store/duck";
import { editState } from "@/store/duckReducer";

const plainTypes = new Set<string>();

export const isPlain = (actionType: string) => plainTypes.has(actionType);

/** A duck without a worker: its reducer acts on every action of the type, whatever its status. */
export const plainDuck = <Fields = unknown>({
  actionRootName,
  reducer,
}: {
  actionRootName: string;
  reducer: (state: State, action: PlainAction & Fields) => State | void;
}): Duck => {
  plainTypes.add(actionRootName);
  return {
    reducer: (state, action) =>
      action.type === actionRootName
        ? editState(state, (workingCopy) => reducer(workingCopy, action as PlainAction & Fields))
        : state,
  };
};
