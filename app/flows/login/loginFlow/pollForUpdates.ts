/** During the sign-in, asks the server every half minute whether it still supports this version of the app. */
import { fromCallback } from "xstate";
import { wendleVersion } from "@/config/stage";
import { restApi } from "@/api/restApi";
import { logAnything } from "@/logging/logAnything";
import { store } from "@/atoms/atomStore";
import { otaUpdateController } from "@/updates/otaUpdate";
import { getDeviceId } from "@/platform/getDeviceId";
import { authServiceMachineAtom } from "../auth/authService";

type Answer = { clientOutdated: boolean; clientOutdatedType: string | null };
type NeedsUpdate = { type: "onClientNeedsUpdate"; clientOutdatedType: string | null };

/**
 * Asks once. An outdated client of type "PATCH" starts the over-the-air update and the machine
 * hears nothing; any other type, null included, is reported through `tell`.
 */
const ask = async (tell: (event: NeedsUpdate) => void) => {
  const auth = store.get(authServiceMachineAtom);
  // The request needs the device token, and once the user is signed in no more questions are sent.
  if (!auth.context.deviceToken || auth.matches("SIGNED_IN")) return;
  const { clientOutdated, clientOutdatedType }: Answer = await restApi(
    "/public-client/server-info",
    auth.context.deviceToken,
    "POST",
    { deviceId: getDeviceId(), clientVersion: wendleVersion },
  );
  if (!clientOutdated) return;
  if (clientOutdatedType === "PATCH") otaUpdateController.startCheckForUpdate(true);
  else tell({ type: "onClientNeedsUpdate", clientOutdatedType });
};

export const pollForUpdates = fromCallback<{ type: string }, void>(({ sendBack }) => {
  // The first question comes 30 seconds after the start, not at once.
  const timer = setInterval(() => {
    // Catches a failed request so that it is only logged; the timer keeps running and the next
    // round asks again.
    ask(sendBack).catch((err: unknown) =>
      logAnything("UNKNOWN_EVENT", { action: "login", msg: "login.pollForUpdates.failed", err }),
    );
  }, 30_000);
  // XState calls this when the actor stops; without it the timer would go on asking.
  return () => clearInterval(timer);
});
