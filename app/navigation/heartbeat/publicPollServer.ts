/*
 * Asks the server, without an account, whether this client is outdated and which verification
 * types there are, and stores both in the state.
 */
import { wendleVersion } from "@/config/stage";
import { restSagaAction } from "@/ducks/rest/restSagaAction";
import { otaUpdateController } from "@/updates/otaUpdate";
import { getDeviceId } from "@/platform/getDeviceId";

const actionRootName = "locks/publicPollServer";

type ServerInfo = {
  clientOutdated: boolean;
  clientOutdatedType: string | null;
  verificationTypes: string[];
};

/** The heartbeat of a phone on which nobody is signed in. */
export const publicPollServer = restSagaAction({
  actionRootName,
  urlSlug: "/public-client/server-info",
  constructApiPayload: () => ({ clientVersion: wendleVersion, deviceId: getDeviceId() }),
  // The two fields work separately: `clientOutdated` alone decides about the lock, while the type
  // "PATCH" starts an over-the-air check, with or without a lock.
  normalizeResponse: ({ clientOutdated, clientOutdatedType, verificationTypes }: ServerInfo) => {
    if (clientOutdatedType === "PATCH") otaUpdateController.startCheckForUpdate(true);
    return {
      type: actionRootName,
      status: "COMPLETED" as const,
      login: clientOutdated ? "OUTDATED" : null,
      verificationTypes,
    };
  },
  reducer: {
    COMPLETED: (state, { login, verificationTypes }) => {
      // Null replaces an earlier "OUTDATED", so the lock ends with the first answer that no longer
      // reports it.
      state.locks.login = login;
      state.login.verificationTypes = verificationTypes;
    },
  },
});
