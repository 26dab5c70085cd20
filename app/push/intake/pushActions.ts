import { strFromU8, unzlibSync } from "fflate";
import type { PushData } from "@/requests/pushRequests";
import type { PushAction } from "./pushPayloads";

export const decompressPushActions = (text: string): string =>
  strFromU8(unzlibSync(Uint8Array.from(atob(text), (char) => char.charCodeAt(0))));

const parse = ({ plio, plioCompressed }: PushData): (Partial<PushAction> | null)[] => {
  try {
    return JSON.parse(plio || (plioCompressed ? decompressPushActions(plioCompressed) : "[]"));
  } catch {
    // Without the original error, which may quote a private text.
    throw { msg: "The push is unreadable" };
  }
};

/** The actions as the server sent them. A newer server may send some that this app does not know. */
export const getPushActions = (push: PushData): PushAction[] =>
  parse(push).flatMap((action) =>
    action?.pushActionName
      ? ({ pushActionName: action.pushActionName, payload: action.payload ?? {} } as PushAction)
      : [],
  );

/** Private messages, and links into rooms and groups. */
const privateFields = new Set(["text", "title", "body", "shareLink", "linkKey"]);

/** For log records, without private fields. Secrets such as tokens are removed from every log record anyway. */
export const describePushActions = (actions: PushAction[]): unknown =>
  JSON.parse(
    JSON.stringify(actions, (name, value: unknown) => (privateFields.has(name) ? undefined : value)),
  );
