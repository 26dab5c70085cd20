/** The texts and the name on the call display. */
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import type { CallKeepMessages, DisplayedRoommate } from "./callKeepTypes";

const isThere = ({ displayName, connectionStatus }: DisplayedRoommate) =>
  Boolean(displayName) && connectionStatus !== "PEER_ENDED";

/** The texts are getters, so that they are in the language of the moment at which they are shown. */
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
