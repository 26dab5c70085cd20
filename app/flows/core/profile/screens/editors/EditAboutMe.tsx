/*
 * Edits the profile text of the user. The typed text stays in local state on top of the saved one
 * from the store, so that nothing changes elsewhere until the save button dispatches the request.
 * That request carries `onSuccess`, which closes the route, while `isSaving` from the store drives
 * the loading view and blocks a second save. Cancelling closes the route and drops what was typed.
 */
import { useRoute } from "@react-navigation/native";
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { useActionCallbackRef } from "@/utils/useActionCallbackRef";
import { PlioText } from "@/components/PlioText";
import { PlioBaseInput } from "@/components/text/PlioBaseInput";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { PickerScreenHeader } from "@/componentsCore/sheets/PickerScreenHeader";
import { dismissKeyboard } from "@/platform/keyboard";
import { MOST_CHARACTERS } from "@/referenceData/textRules";
import { dispatch, request } from "@/requests/request";
import { closeRoute } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { isAccountKnown } from "../isAccountKnown";

/** Closes only when the text is saved, so that a failure does not lose it. */
export const EditAboutMe = () => {
  const { key } = useRoute();
  const saved = useTypedSelector(({ appUser }) => appUser.aboutMe);
  const isKnown = useTypedSelector(isAccountKnown);
  // Undefined means that nothing was typed yet, so the field follows the saved text, even if that
  // arrives after the first render. An emptied field is "" and not undefined, and `??` keeps it,
  // so the user can delete the whole text.
  const [typed, setTyped] = useState<string>();
  const aboutMe = typed ?? saved.text ?? "";
  const onSuccess = useActionCallbackRef(() => closeRoute(key));
  // Text of exactly the maximum length still passes. The field does not cut longer input: the
  // counter turns red and saving is disabled until the user shortens it. `length` counts UTF-16
  // units, so one 😎 adds 2 to the counter.
  const isTooLong = aboutMe.length > MOST_CHARACTERS.aboutMe;

  return (
    <PlioLoadingView dark isTransparent loading={saved.isSaving}>
      <PickerScreenHeader
        title={staticTr(t("About Me"))}
        onCancel={() => closeRoute(key)}
        onSave={() => dispatch(request("appUser/updateAboutMe", { aboutMe, onSuccess }))}
        saveDisabled={!isKnown || saved.isSaving || isTooLong || aboutMe === saved.text}
      />
      <KeyboardPadding style={styles.screen}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <PlioText type="helper" color="lilac">
            {staticTr(
              t(
                "This will be displayed on your profile. Show off your personality and get more friend requests 🤩",
              ),
            )}
          </PlioText>
          <PlioBaseInput
            multiline
            autoFocus
            type="body"
            value={aboutMe}
            onChangeText={setTyped}
            placeholder={staticTr(t("Tell others on {0} a bit about you 😎", { 0: noTr.PLIO }))}
            placeholderTextColor={palette.white50}
            keyboardAppearance="dark"
            autoCapitalize="sentences"
            textAlignVertical="top"
            onSubmitEditing={dismissKeyboard}
            customStyle={styles.field}
          />
          <PlioText type="small" color={isTooLong ? "red" : "nobel"} align="right">
            {skipTr(`(${aboutMe.length}/${MOST_CHARACTERS.aboutMe})`)}
          </PlioText>
        </ScrollView>
      </KeyboardPadding>
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight },
  content: { gap: rel(16), padding: rel(16) },
  field: {
    minHeight: rel(180),
    padding: rel(16),
    borderRadius: rel(12),
    backgroundColor: palette.white10,
    color: palette.white,
  },
});
