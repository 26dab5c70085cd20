/*
 * Lets the user change the display name below a picture of their avatar. The hook
 * useChangeDisplayName supplies the props of the input and the button as well as the loading and
 * success flags; the screen only connects them. The keyboard's submit key and the button share one
 * action, and the screen closes itself once success is reported.
 */
import { useRoute } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { StyleSheet, View, type TextInput } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { useInputFocusOnTransitionEnd } from "@/componentsCore/inputs/useInputFocusOnTransitionEnd";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { closeRoute } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { useChangeDisplayName } from "../../useChangeDisplayName";

export const ChangeDisplayNameScreen = () => {
  const { key } = useRoute();
  const currentName = useTypedSelector(({ appUser }) => appUser.displayName);
  // Needed only for the avatar picture. Until the data is there, PlioAvatar gets undefined, and
  // the name can be edited regardless.
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const { loading, success, inputProps, ctaProps } = useChangeDisplayName({
    currentName,
    withSuccessAlert: true,
  });
  const field = useRef<TextInput>(null);
  useInputFocusOnTransitionEnd(field);
  // Closing is a side effect, so it waits until the render is committed. The key ties it to this
  // route, and a failed change leaves the screen open with success unset.
  useEffect(() => {
    if (success) closeRoute(key);
  }, [key, success]);

  // The order of the props matters: onSubmitEditing follows the spread inputProps and therefore
  // wins over a handler of that name in them. It is undefined while the button is disabled, so the
  // keyboard cannot submit a name that the button would refuse.
  return (
    <PlioLoadingView dark isTransparent loading={loading}>
      <KeyboardPadding style={styles.page}>
        <View style={styles.avatar}>
          <PlioAvatar avatar={currentUser?.userProfileEditable?.avatar} size={rel(120)} />
        </View>
        <CoreInput
          ref={field}
          textAlign="center"
          {...inputProps}
          onSubmitEditing={ctaProps.disabled ? undefined : ctaProps.onPress}
        />
        <CoreButtonPrimary variant="cta" label={staticTr(t("Continue"))} {...ctaProps} />
      </KeyboardPadding>
    </PlioLoadingView>
  );
};

/**
 * The top padding includes headerHeight, so the avatar starts rel(24) below the space of the
 * header.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    gap: rel(24),
    paddingTop: headerHeight + rel(24),
    paddingHorizontal: rel(16),
  },
  avatar: { alignSelf: "center" },
});
