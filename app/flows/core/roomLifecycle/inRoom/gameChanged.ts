/*
 * Turns the news of a changed game into an alert that names who changed it and, if known, the
 * game. When the user made the change, the saga completes without an alert.
 */
import { select } from "redux-saga/effects";
import { createAlert } from "@/alerts/createAlert";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { useGameQuery } from "@/flows/core/games/useGameQuery";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { staticTr, t } from "@/translation/tr";
import { nameRoommate } from "../nameRoommate";

const actionRootName = "room/gameChanged";

/** Shows who has changed the game, unless it was the user. */
export const gameChanged = basicSagaAction({
  actionRootName,
  *sagaFunction({ gameId, gameLastUpdatedByUserId: changerId }): Saga<CompletedAction> {
    const { appUser }: State = yield select();
    if (changerId !== appUser.id) {
      // The id may be missing or unknown to the engine. Then `nameRoommate` gets undefined and
      // supplies a general name, and the alert has no avatar.
      const changer = changerId ? getPeerConnectionManager().getPeerConnectionInfo(changerId) : null;
      const userName = nameRoommate(changer?.displayName);
      const gameName = useGameQuery.read({ id: gameId }).game?.title;
      // The title is not waited for, so a game without one at this moment gets the shorter
      // sentence.
      const body = gameName
        ? t("{userName} changed the game to {gameName}.", { userName, gameName })
        : t("{userName} changed the game.", { userName });
      createAlert({ body: staticTr(body), mode: "SUCCESS", avatar: changer?.avatar });
    }
    return { type: actionRootName, status: "COMPLETED" };
  },
});
