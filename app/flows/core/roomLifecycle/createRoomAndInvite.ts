/*
 * Defines an action whose saga shows an alert and then throws, so it never completes successfully.
 */
import { createAlert } from "@/alerts/createAlert";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction } from "@/store/duck";
import { staticTr, t } from "@/translation/tr";

/** No room can be started yet, and whoever tries hears so. */
export const createRoomAndInvite = basicSagaAction({
  actionRootName: "room/createRoomAndInvite",
  sagaFunction: (): CompletedAction => {
    // The alert has to come first, because nothing runs after the throw.
    createAlert({ body: staticTr(t("Rooms open soon. Thanks for your patience!")), mode: "DEFAULT" });
    throw { msg: "Rooms are still to come", wendleExpected: true };
  },
  reducer: {},
  options: {},
});
