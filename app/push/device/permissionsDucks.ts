/*
 * Makes the microphone gate available as an action, so that code outside sagas can dispatch it
 * too, and records in the state that the microphone prompt was shown.
 */
import { call } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { plainDuck } from "@/ducks/plainDuck";
import type { CompletedAction, Saga } from "@/store/duck";
import { micPermissionInterrupt } from "./micPermissionInterrupt";

const INTERRUPT = "permissions/triggerMicPermissionInterrupt";

export const setMicPromptShown = plainDuck({
  actionRootName: "permissions/setMicPromptShown",
  reducer: ({ permissions }) => {
    permissions.micPromptShown = true;
  },
});

export const triggerMicPermissionInterrupt = basicSagaAction({
  actionRootName: INTERRUPT,
  *sagaFunction({ context }): Saga<CompletedAction> {
    // Throws unless the microphone may be used, so COMPLETED is reached only with permission.
    yield call(micPermissionInterrupt, { context });
    return { type: INTERRUPT, status: "COMPLETED" };
  },
});

export const permissionsDucks = [setMicPromptShown, triggerMicPermissionInterrupt];
