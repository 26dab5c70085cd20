/** Shares that open one other app directly. The user sees there whether they worked, so failures are only logged. */
import { logAnything } from "@/logging/logAnything";
import { openUrl } from "@/platform/links";
import { platform } from "@/platform/platform";
import { shareIntoApp, type ShareApp, type ShareContent } from "@/platform/share";
import { composeSms } from "@/platform/sms";
import type { ShareInfo } from "./shareInfo";
import type { ShareTargetId } from "./trackLinkShareMutation";

/**
 * The part of a share info that the log needs. Both kinds of `ShareInfo` fit.
 */
type Shared = Pick<ShareInfo, "logPrefix" | "type">;

/** Turns "FB_MESSENGER" into "fbMessenger". */
const toCamelCase = (id: string) =>
  id.toLowerCase().replace(/_(.)/g, (_underscore, letter: string) => letter.toUpperCase());

/**
 * Called in two steps: the first call fixes the context, and the function it returns goes to
 * `catch`. With the prefix "ADD_FRIEND" and the id "WHATSAPP" the logged action is
 * "ADD_FRIEND_WHATSAPP".
 */
const logFailure =
  ({ logPrefix }: Shared, id: ShareTargetId, info: object) =>
  (err: unknown) =>
    logAnything("UNKNOWN_EVENT", {
      action: `${logPrefix}_${id}`,
      msg: "ERR",
      err,
      info: { ...info, os: platform.OS },
    });

/**
 * The `catch` keeps a failed opening from becoming an unhandled rejection. For "FB_MESSENGER" the
 * address is logged under the key `fbMessengerDeepLink`.
 */
export const trySingleShareViaDeepLink = (shared: Shared, id: ShareTargetId, address: string) =>
  void openUrl(address).catch(
    logFailure(shared, id, { [`${toCamelCase(id)}DeepLink`]: address, type: shared.type }),
  );

/**
 * `app` is split off because `shareIntoApp` takes it as an argument of its own. The log puts the
 * two together again.
 */
export const trySingleShareViaNative = (
  shared: Shared,
  id: ShareTargetId,
  { app, ...content }: ShareContent & { app: ShareApp },
) =>
  void shareIntoApp(app, content).catch(
    logFailure(shared, id, { [`${toCamelCase(id)}Native`]: { app, ...content }, type: shared.type }),
  );

/**
 * Logs neither the text nor the type, just the error and the system.
 */
export const tryShareViaSms = (shared: Shared, text: string) =>
  void composeSms(text).catch(logFailure(shared, "SMS", {}));
