/*
 * Lets the user write a text or choose a ready-made message, and passes either on to the `sendMsg`
 * of the parent. One hook decides what the field shows, joining a text that failed to go out with
 * newer typing, and another decides whether the keyboard, a panel or nothing lies below the field.
 * The button on the right is "Send" while there is text and the sticker button otherwise. The
 * parent can close the keyboard or panel through the ref.
 */
import { memo, useImperativeHandle, useRef, useState, type Ref } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioTextArea } from "@/components/firstGeneration/views/PlioTextArea";
import { nativeAssets, type NativeAsset } from "@/components/images/nativeAssets";
import { TintedImage } from "@/components/images/TintedImage";
import { PlioText } from "@/components/PlioText";
import { growingField } from "@/components/text/growingField";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { platform } from "@/platform/platform";
import { MOST_CHARACTERS } from "@/referenceData/textRules";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { MsgSender } from "../../useSendMsg";
import { LoadingBar } from "./LoadingBar";
import { StickerMsgs } from "./StickerMsgs";
import { TextMsgs } from "./TextMsgs";
import { useMsgInputKeyboardBehavior } from "./useMsgInputKeyboardBehavior";

export type MsgInputHandle = { dismiss: () => void };
type MsgInputProps = MsgSender & { ref?: Ref<MsgInputHandle> };

type InputTopRowButtonProps = {
  onPress: () => void;
  imageSource: NativeAsset;
  inactive: boolean;
  label: string;
};

/**
 * `inactive` means that the button's panel is closed. It dims the icon and also tells screen
 * readers that nothing is expanded.
 */
const InputTopRowButton = ({ onPress, imageSource, inactive, label }: InputTopRowButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-expanded={!inactive}
    hitSlop={rel(12)}
    onPress={onPress}
    style={styles.toggle}
  >
    <TintedImage
      source={imageSource}
      tintColor={inactive ? palette.amethystSmoke : palette.white}
      style={styles.toggleImage}
    />
  </TouchableOpacity>
);

/** Puts a text that could not be sent back into the field, before what has been typed since. */
const useTypedText = ({ unsentText, takeUnsentText }: Pick<MsgSender, "unsentText" | "takeUnsentText">) => {
  const [typed, setTyped] = useState("");
  // The two parts are joined only for display. With "one" unsent and "two" typed the field shows
  // "one", a line break and "two"; with nothing typed it shows "one" alone.
  const text = unsentText && typed ? `${unsentText}\n${typed}` : (unsentText ?? typed);
  const setText = (changed: string) => {
    // The changed text is the whole content of the field and already includes the unsent part. If
    // that part were not taken from the sender here, it would appear a second time in front.
    if (unsentText) takeUnsentText();
    setTyped(changed);
  };
  return [text, setText] as const;
};

/**
 * In milliseconds.
 */
const DOUBLE_TAP = 400;

export const MsgInput = memo(function MsgInput({ ref, sendMsg, loading, canSend, ...unsent }: MsgInputProps) {
  const [text, setText] = useTypedText(unsent);
  const { keyboardHeight, expanded, inputMode, setOrToggleInputMode, onFocus, dismiss } =
    useMsgInputKeyboardBehavior();
  const { bottom } = useSafeAreaInsets();
  // The parent gets this one function and no access to the native field.
  useImperativeHandle(ref, () => ({ dismiss }), [dismiss]);

  // The field limits what can be typed, but an unsent text may come back in front of it.
  const isTooLong = text.length > MOST_CHARACTERS.message;
  // A ref, because nothing on the screen depends on it and a change needs no render.
  const sentAt = useRef(0);
  // `text` belongs to the present render, so emptying the field first does not change what is
  // sent. Emptying also takes over a text that had come back, so a repeated failure returns "one"
  // and not "one" twice.
  const sendText = () => {
    sentAt.current = Date.now();
    setText("");
    void sendMsg({ freeFormMsg: text });
  };

  /** This button takes the place of "Send", so a second tap on "Send" would open the stickers. */
  const toggleStickers = () => {
    // A tap within 400 ms of sending is ignored, and a later one opens or closes the panel.
    if (Date.now() - sentAt.current > DOUBLE_TAP) setOrToggleInputMode("stickerMsgs");
  };

  // When expanded, a view as high as the keyboard lies under the top row. In keyboard mode it
  // stays empty and only lifts the row above the keyboard; in the other modes it holds a panel.
  // When collapsed, the bottom inset takes its place. The field stays editable while `canSend` is
  // false, and only the button is disabled.
  return (
    <View style={[styles.composer, !expanded && { paddingBottom: bottom }]}>
      <LoadingBar show={loading} />
      <View style={styles.topRow}>
        <InputTopRowButton
          label={staticTr(t("Phrases"))}
          imageSource={nativeAssets.iconMessagingText}
          inactive={inputMode !== "textMsgs"}
          onPress={() => setOrToggleInputMode("textMsgs")}
        />
        <PlioTextArea
          value={text}
          onChangeText={setText}
          onFocus={onFocus}
          textAlignVertical="center"
          blurOnSubmit={false}
          autoCorrect
          autoCapitalize="sentences"
          placeholder={skipTr("Aa")}
          returnKeyType={platform.OS === "ios" ? "default" : "none"}
          // At least the present length, because phones cut off a text that is longer than this.
          maxLength={Math.max(MOST_CHARACTERS.message, text.length)}
          keyboardAppearance="dark"
          customStyle={[growingField, styles.field]}
        />
        {text ? (
          <View style={styles.send}>
            {isTooLong && (
              <PlioText type="micro" color="red">
                {skipTr(`${text.length}/${MOST_CHARACTERS.message}`)}
              </PlioText>
            )}
            <CoreButtonIcon
              variant="cta"
              icon="send"
              size={rel(24)}
              accessibilityLabel={staticTr(t("Send"))}
              disabled={!canSend || isTooLong}
              onPress={sendText}
            />
          </View>
        ) : (
          <InputTopRowButton
            label={staticTr(t("Stickers"))}
            imageSource={nativeAssets.iconMessagingSticker}
            inactive={inputMode !== "stickerMsgs"}
            onPress={toggleStickers}
          />
        )}
      </View>
      {expanded && (
        <View style={{ height: keyboardHeight }}>
          {inputMode === "textMsgs" && <TextMsgs sendMsg={sendMsg} />}
          {inputMode === "stickerMsgs" && <StickerMsgs sendMsg={sendMsg} />}
        </View>
      )}
    </View>
  );
});

/**
 * `maxHeight` stops the growth of the field at six times the size of the helper text.
 */
const styles = StyleSheet.create({
  composer: { backgroundColor: palette.nightfall },
  topRow: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(12),
    paddingVertical: rel(12),
    paddingHorizontal: rel(16),
  },
  toggle: { width: rel(24), height: rel(24) },
  toggleImage: { width: rel(24), height: rel(24) },
  field: {
    paddingVertical: rel(8),
    paddingHorizontal: rel(8),
    maxHeight: 6 * theme.text.helper.size,
    borderColor: palette.edge,
    color: palette.white,
  },
  // Keeps the button beside the last line when the text grows.
  send: {
    alignSelf: "flex-end",
    alignItems: "center",
    gap: rel(8),
    paddingBottom: platform.OS === "ios" ? 7 : 9,
  },
});
