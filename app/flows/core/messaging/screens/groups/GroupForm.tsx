import { useRef, useState } from "react";
import { ImageBackground, ScrollView, StyleSheet, View, type TextInput } from "react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { nativeAssets } from "@/components/images/nativeAssets";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { useInputFocusOnTransitionEnd } from "@/componentsCore/inputs/useInputFocusOnTransitionEnd";
import { platform } from "@/platform/platform";
import { hasValidCharacters } from "@/referenceData/groupNames";
import { MOST_CHARACTERS } from "@/referenceData/textRules";
import { navigate } from "@/routes/navigationService";
import { msg, staticTr, t } from "@/translation/tr";
import { pickEmojiCallback } from "../emojiPicker/pickEmojiCallback";

type GroupFormProps = {
  name: string;
  /** The group's present name, which need not be saved again. */
  savedName?: string | null;
  emoji: string | null | undefined;
  onChangeName: (name: string) => void;
  onPickEmoji: (emoji: string) => void;
  onSubmit: () => void;
  isSaving: boolean;
};

export const GroupForm = (props: GroupFormProps) => {
  const { name, savedName, emoji, onChangeName, onPickEmoji, onSubmit, isSaving } = props;
  const field = useRef<TextInput>(null);
  useInputFocusOnTransitionEnd(field);
  const [isTooLong, setIsTooLong] = useState(false);
  const callbackId = pickEmojiCallback.useSetCallback(onPickEmoji);
  const editEmoji = () => navigate("EMOJI_PICKER", { callbackId, emoji });

  const findError = () => {
    if (isTooLong) return staticTr(t("Must be 25 characters or less"));
    return hasValidCharacters(name) ? null : staticTr(t("Must use valid characters"));
  };
  const error = findError();

  return (
    <ImageBackground source={nativeAssets.artMsgScreenBackground} style={styles.screen}>
      <KeyboardPadding style={styles.body}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <TouchableOpacity accessible={false} disabled={isSaving} onPress={editEmoji}>
            <CoreGroupAvatar emoji={emoji} size={rel(120)} />
            <View style={styles.editButton}>
              <CoreButtonIcon
                variant="cta"
                icon="edit"
                accessibilityLabel={staticTr(t("Choose icon"))}
                disabled={isSaving}
                onPress={editEmoji}
              />
            </View>
          </TouchableOpacity>
          <CoreInput
            ref={field}
            placeholder={msg("My awesome group name")}
            value={name}
            onChangeText={(text) => {
              // The text has changed, so the key was not beyond the limit: it replaced selected text.
              setIsTooLong(false);
              onChangeName(text);
            }}
            maxLength={MOST_CHARACTERS.groupName}
            onCharLimitExceeded={setIsTooLong}
            // The key that closes the keyboard adds no letter, but is reported as one beyond the limit.
            onSubmitEditing={() => setIsTooLong(false)}
            keyboardType={platform.OS === "android" ? "visible-password" : "ascii-capable"}
            contextMenuHidden
            autoCorrect
            textContentType="none"
            error={error}
            onSubmit={onSubmit}
            submitDisabled={!name.trim() || error !== null || name === savedName}
            submitInProgress={isSaving}
          />
        </ScrollView>
      </KeyboardPadding>
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight, backgroundColor: palette.plum },
  body: { flex: 1 },
  content: { alignItems: "center", gap: rel(60), padding: rel(16), paddingTop: rel(24) },
  editButton: { position: "absolute", right: 0, bottom: 0 },
});
