import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { dispatch, request } from "@/requests/request";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { canCallFriend } from "@/utils/onlineStatus";
import { pokeInvitedUserCallback } from "../screens/inviting/list/pokeInvitedUserCallback";

/** For somebody who was invited but has not come: reminds or calls them. */
export const NotifyInvitedUserPopUp = () => {
  const { callbackId, groupId, item } = useParams("NOTIFY_INVITED_USER_POP_UP");
  const roomId = useTypedSelector(({ room }) => room.id);
  const poke = pokeInvitedUserCallback.useCallbackById(callbackId);

  const { id: aboutUserId, name, avatar, roomStatus } = item;
  const ring = () => {
    if (roomId) dispatch(request("room/addUserToRoom", { aboutUserId, roomId, groupId: groupId ?? null }));
  };
  return (
    <CorePopUp
      image={{ avatar: avatar.avatar ?? null, onlineStatus: avatar.onlineStatus }}
      heading={skipTr(name)}
      subheading={staticTr(t("Remind {0} about their room invite.", { 0: name }))}
      buttons={[
        {
          type: "primary",
          variant: "default",
          label: staticTr(t("Ring")),
          disabled: !canCallFriend(avatar.onlineStatus) || roomStatus === "GONE_LEFT",
          onPress: ring,
        },
        {
          type: "primary",
          variant: "default",
          label: staticTr(t("Poke")),
          onPress: () => poke(aboutUserId),
        },
      ]}
    />
  );
};
