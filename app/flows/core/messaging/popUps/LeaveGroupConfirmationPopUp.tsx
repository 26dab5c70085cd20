import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { useLeaveGroupMutation } from "./useLeaveGroupMutation";

export const LeaveGroupConfirmationPopUp = () => {
  const groupId = useTypedSelector(({ msgs }) => msgs.selectedGroupId);
  const { leaveGroup } = useLeaveGroupMutation();

  const leave = () => {
    if (!groupId) return;
    navigate("CORE", { screen: "FRIENDS_TAB" });
    void leaveGroup({ groupId, leaveReason: "GONE_LEFT" });
  };

  return (
    <CorePopUp
      image={nativeAssets.artSadUsers}
      heading={staticTr(t("Are you sure?"))}
      subheading={staticTr(t("If you leave the group, your friends can't add you back! 😞"))}
      buttons={[
        { type: "primary", variant: "danger", label: staticTr(t("Leave")), onPress: leave },
        { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
      ]}
    />
  );
};
