import { StackActions } from "@react-navigation/native";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { dispatch } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { saveAvatarCallback } from "../screens/avatar/avatarCallbacks";

/** Opens when the user leaves the avatar editor with unsaved changes. */
export const AvatarScreenChangesPopUp = () => {
  const params = useParams("AVATAR_SCREEN_CHANGES_POP_UP");
  const save = saveAvatarCallback.useCallbackById(params.callbackId);
  return (
    <CorePopUp
      heading={staticTr(t("Save changes?"))}
      subheading={staticTr(t("You made changes to your avatar. Do you want to keep the changes?"))}
      buttons={[
        { type: "primary", variant: "cta", label: staticTr(t("Save Changes")), onPress: save },
        {
          type: "primary",
          variant: "default",
          label: staticTr(t("Don't Save")),
          onPress: () => dispatch(StackActions.popToTop()),
        },
        { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
      ]}
    />
  );
};
