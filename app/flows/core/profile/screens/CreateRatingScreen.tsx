/*
 * Collects a comment on a bad rating and sends it as one request. There are two ways to send: the
 * button, which waits for the outcome and closes the screen on success, and leaving the screen,
 * which sends without waiting. The isSending flag keeps the two apart, so that a successful
 * submission is not followed by a second rating when the screen closes.
 */
import { useNavigation, useRoute, type RouteProp } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { alertErr } from "@/alerts/createAlert";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { PlioTextArea } from "@/components/firstGeneration/views/PlioTextArea";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioKeyboardAvoidingView } from "@/components/keyboard/PlioKeyboardAvoidingView";
import { useActionCallbackRef } from "@/utils/useActionCallbackRef";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { dismissKeyboard } from "@/platform/keyboard";
import { dispatch, request } from "@/requests/request";
import { closeRoute } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { noTr, staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";

const MAX_LENGTH = 10_000;

/** Asks for the reason of a bad rating. The rating is also sent if the user just leaves. */
export const CreateRatingScreen = () => {
  const navigation = useNavigation();
  const route = useRoute<RouteProp<RootStackParams, "CREATE_RATING">>();
  const [text, setText] = useState("");
  const [isSending, setIsSending] = useState(false);
  // An empty text is left out of the rating instead of being sent as an empty comment. The source
  // comes from the route, so the opener has to supply it.
  const rating = { experience: "BAD", source: route.params.source, comment: text || undefined } as const;

  // Skipped while a submission is under way, since that request already carries the rating. No
  // callbacks are passed here because the screen is about to go and could not show the outcome.
  const onLeave = useActionCallbackRef(() => {
    if (!isSending) dispatch(request("CREATE_USER_RATING", rating));
  });
  // The event also fires when the screen is closed by closeRoute. Reading current at that moment,
  // not when the listener is added, matters because the text changes as the user types. The
  // returned function removes the listener.
  useEffect(() => navigation.addListener("beforeRemove", () => onLeave.current()), [navigation, onLeave]);

  // Leaves isSending set on purpose: closing triggers beforeRemove, and clearing the flag first
  // would send the rating twice.
  const onSuccess = useActionCallbackRef(() => closeRoute(route.key));
  // Clearing the flag ends the loading state, with the typed text still in place for another try.
  // It also means that leaving after a failure sends the rating once more.
  const onError = useActionCallbackRef(() => {
    setIsSending(false);
    alertErr(staticTr(t("Sending feedback failed. Please try again!")));
  });
  const submit = () => {
    setIsSending(true);
    dispatch(request("CREATE_USER_RATING", { ...rating, onSuccess, onError }));
  };

  return (
    <PlioLoadingView dark loading={isSending}>
      <PlioKeyboardAvoidingView containerStyle={styles.form}>
        <View style={styles.heading}>
          <Image source={nativeAssets.iconPlioAvatar} style={styles.icon} />
          <PlioText type="subheadingBold" color="white" customStyle={styles.title}>
            {staticTr(t("Help us improve!"))}
          </PlioText>
        </View>
        <PlioTextArea
          value={text}
          onChangeText={setText}
          placeholder={staticTr(t("How can we make {0} better?", { 0: noTr.ZINT }))}
          maxLength={MAX_LENGTH}
          onSubmitEditing={dismissKeyboard}
          keyboardAppearance="dark"
          customStyle={styles.text}
        />
        <PlioButton type="CTA" title={staticTr(t("Submit Feedback"))} onPress={submit} />
      </PlioKeyboardAvoidingView>
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({
  form: { padding: wp(6), gap: wp(6), backgroundColor: palette.nightfall },
  heading: { flexDirection: "row", alignItems: "center", gap: wp(4) },
  icon: { width: wp(15), height: wp(15), borderRadius: 25 },
  title: { flex: 1 },
  text: { color: palette.white, borderColor: palette.edge, backgroundColor: palette.white10 },
});
