/*
 * Decides, when requested, whether this run of the app gets the developer menu: at stage BETA for
 * everybody, at LIVE for employees only. It never turns the menu off again, so a later request for
 * another user leaves it on.
 */
import { select } from "redux-saga/effects";
import { WENDLE_CONFIG } from "@/config/stage";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { stateLogger } from "./stateLogger";

const actionRootName = "appState/checkPlioAffiliation";

/** Enables the developer menu for beta testers and employees. */
export const checkPlioAffiliation = basicSagaAction({
  actionRootName,
  *sagaFunction(): Saga<CompletedAction> {
    const { appUser }: State = yield select();
    const { APP_STAGE } = WENDLE_CONFIG;
    if (APP_STAGE === "BETA" || (APP_STAGE === "LIVE" && appUser.plioAffiliation === "EMPLOYEE"))
      stateLogger.enableDevTools();
    // Also returned when nothing was enabled, because `basicSagaAction` dispatches whatever the
    // worker returns.
    return { type: actionRootName, status: "COMPLETED" };
  },
});
