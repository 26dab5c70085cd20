/** What the call display says while it waits for the microphone, and whom it names. */
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import type { CallKeepMessages, DisplayedRoommate } from "./callKeepTypes";

const isThere = ({ displayName, connectionStatus }: DisplayedRoommate) =>
  Boolean(displayName) && connectionStatus !== "PEER_ENDED";

/** Each text is read when it is shown, in the language of that moment. */
export const callKeepMessages: CallKeepMessages = {
  get waitingForMicrophoneMatching() {
    return staticTr(t("Tap to begin matching 🤙"));
  },
  get waitingForMicrophoneInRoom() {
    return staticTr(t("Tap to start voice chat 🤙"));
  },
  get inRoom() {
    return staticTr(t("In room"));
  },
  getCallKeepDisplayName: (roommates) => {
    const [first, ...others] = roommates.filter(isThere);
    if (!first) return noTr.PLIO;
    const firstRoommateDisplayName = first.displayName;
    if (!others.length) return skipTr(firstRoommateDisplayName);
    const values = { firstRoommateDisplayName, otherRoommatesCount: others.length };
    return staticTr(t("{firstRoommateDisplayName} + {otherRoommatesCount} other", values));
  },
};
