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

/** An invitation that did not ring, because the microphone at the other end was off. */
export const PlioSystemVoiceChatReceiverNoMicPermissionMsg = (props: PlioMsgProps) => {
  const { systemInitiatorUserId, isMsgByAppUser, createdAt } = props;
  const { ownAvatar, friend } = useCardPeople();
  const micPermissionStatus = useTypedSelector(({ appUser }) => appUser.micPermissionStatus);
  const { otherName } = useSystemMsgFacts(props);
  const isDanger = !isMsgByAppUser && micPermissionStatus !== "AUTHORIZED";
  return (
    <PlioSystemVoiceChatBaseMsg
      title={isDanger ? staticTr(t("Mic Disabled ⚠️")) : staticTr(t("Room Invite Failed ⚠️"))}
      msg={getSystemVoiceChatReceiverNoMicPermissionMsg(isMsgByAppUser, otherName, micPermissionStatus)}
      createdAt={createdAt}
      avatars={[isMsgByAppUser ? ownAvatar : friend?.avatar, null]}
      isDanger={isDanger}
      onPress={askForMic}
      isMsgByAppUser={isMsgByAppUser}
      systemInitiatorUserId={systemInitiatorUserId}
    />
  );
};
