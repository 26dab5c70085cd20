/** An iPhone's own call screen: a push for a call brings it up over any app, and over a locked phone. */
import { expoModules } from "./answers";
import { emitExpo, makeId } from "./expo";
import { later } from "./tasks";

let call: "none" | "rings" | "answered" = "none";
const tell = (name: string, data?: unknown) =>
  void later(() => emitExpo("CallPushes", "call", { name, data }));

expoModules.CallPushes = {
  startObserving: () => tell("registered", makeId()),
  endCall: async () => void (call = "none"),
};

export const receiveCall = (push: object) => {
  if (call === "none") call = "rings";
  tell("received", push);
};

export const isRinging = () => call === "rings";

/** False where there is nothing to answer or to end. */
export const pressCallButton = (action: "answered" | "ended"): boolean => {
  if (action === "answered" ? call !== "rings" : call === "none") return false;
  call = action === "answered" ? action : "none";
  tell(action);
  return true;
};
