/*
 * Shows the card for an invitation that failed because of the microphone. The wording and the look
 * depend on which side the user is on and on the permission in the store, so the card changes as
 * soon as that status does. The second avatar is left unknown, since nobody joined.
 */
import { dispatch, request } from "@/requests/request";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { useSystemMsgFacts } from "../../systemMsgWords";
import { getSystemVoiceChatReceiverNoMicPermissionMsg } from "../../voiceChatMsgTexts";
import type { PlioMsgProps } from "../msgs/msgProps";
import { PlioSystemVoiceChatBaseMsg } from "./PlioSystemVoiceChatBaseMsg";
import { useCardPeople } from "./useCardPeople";

const askForMic = () =>
  dispatch(
    request("permissions/triggerMicPermissionInterrupt", {
      context: "PlioSystemVoiceChatReceiverNoMicPermissionMsg",
    }),
  );

/** An invitation that did not ring, because the invited user has not allowed the microphone. */
export const PlioSystemVoiceChatReceiverNoMicPermissionMsg = ({ msg, isMsgByAppUser }: PlioMsgProps) => {
  const { ownAvatar, friend } = useCardPeople();
  const micPermissionStatus = useTypedSelector(({ appUser }) => appUser.micPermissionStatus);
  const { otherName } = useSystemMsgFacts(msg);
  // The warning look is for the invited user while the permission is missing. Once the status is
  // AUTHORIZED, the same message becomes a calm card with the title about a failed invite.
  const isDanger = !isMsgByAppUser && micPermissionStatus !== "AUTHORIZED";
  return (
    <PlioSystemVoiceChatBaseMsg
      msg={msg}
      isMsgByAppUser={isMsgByAppUser}
      title={isDanger ? staticTr(t("Mic Disabled ⚠️")) : staticTr(t("Room Invite Failed ⚠️"))}
      text={getSystemVoiceChatReceiverNoMicPermissionMsg(isMsgByAppUser, otherName, micPermissionStatus)}
      avatars={[isMsgByAppUser ? ownAvatar : friend?.avatar, null]}
      isDanger={isDanger}
      onPress={askForMic}
    />
  );
};
