import { strFromU8, unzlibSync } from "fflate";
import type { PushData } from "@/requests/pushRequests";
import type { PushAction } from "./pushPayloads";

export const decompressPushActions = (text: string): string =>
  strFromU8(unzlibSync(Uint8Array.from(atob(text), (char) => char.charCodeAt(0))));

const parse = ({ plio, plioCompressed }: PushData): (Partial<PushAction> | null)[] => {
  try {
    return JSON.parse(plio || (plioCompressed ? decompressPushActions(plioCompressed) : "[]"));
  } catch {
    // Without the error: it may quote what it stumbled over.
    throw { msg: "The push is unreadable" };
  }
};

/** As the server sent them: a newer one may ask for what this app does not know. */
export const getPushActions = (push: PushData): PushAction[] =>
  parse(push).flatMap((action) =>
    action?.pushActionName
      ? ({ pushActionName: action.pushActionName, payload: action.payload ?? {} } as PushAction)
      : [],
  );

/** What friends write to each other, and the ways into their rooms and groups. */
const privateFields = new Set(["text", "title", "body", "shareLink", "linkKey"]);

/** For log records; the secrets among the fields go where every record loses them. */
export const describePushActions = (actions: PushAction[]): unknown =>
  JSON.parse(
    JSON.stringify(actions, (name, value: unknown) => (privateFields.has(name) ? undefined : value)),
  );
