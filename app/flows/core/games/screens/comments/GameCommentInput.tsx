/*
 * Holds the draft of a comment and sends it to the game given by `gameId`. The draft stays in
 * local state during sending; the mutation hook calls back to clear it or to put it back, and both
 * callbacks look at what is in the field at that moment. The bar follows the keyboard through an
 * animated style, and the field is focused when the screen transition ends.
 */
import { useRef, useState } from "react";
import { Image, StyleSheet, View, type TextInput } from "react-native";
import Animated from "react-native-reanimated";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { nativeAssets } from "@/components/images/nativeAssets";
import { useBottomKeyboardContainerStyle } from "@/components/keyboard/useBottomKeyboardContainerStyle";
import { growingField } from "@/components/text/growingField";
import { PlioBaseInput } from "@/components/text/PlioBaseInput";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { useInputFocusOnTransitionEnd } from "@/componentsCore/inputs/useInputFocusOnTransitionEnd";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { MOST_CHARACTERS } from "@/referenceData/textRules";
import { skipTr, staticTr, t } from "@/translation/tr";
import { useCreateGameCommentMutation } from "./useCreateGameCommentMutation";

export const GameCommentInput = ({ gameId }: { gameId: number }) => {
  // Handed to the focus hook below, which needs the native field and not its value.
  const input = useRef<TextInput>(null);
  const [text, setText] = useState("");
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const { keyboardContainerStyle } = useBottomKeyboardContainerStyle();
  useInputFocusOnTransitionEnd(input);

  // If "hi" is sent and the field still holds "hi " when `onShown` runs, it is emptied, since the
  // comparison trims; "hi there" would stay.
  const { createGameComment, createGameCommentLoading } = useCreateGameCommentMutation({
    gameId,
    // Keeps what the user has typed since.
    onShown: (sent) => setText((typed) => (typed.trim() === sent ? "" : typed)),
    // Puts the unsent text back if the field is empty. If the user has begun another comment, that
    // one stays and the failed text is not restored.
    onFailure: (unsent) => setText((typed) => typed || unsent),
  });
  // Sent without the white space around it. A draft of nothing but spaces or line breaks becomes
  // empty, and the send button is not drawn.
  const submitText = text.trim();

  // In this multiline field, with `blurOnSubmit` off, the return key adds a line, so the button is
  // the way to send.
  return (
    <Animated.View style={[styles.bar, keyboardContainerStyle]}>
      <View style={styles.row}>
        <PlioAvatar avatar={currentUser?.userProfileEditable?.avatar} size={rel(28)} />
        <PlioBaseInput
          ref={input}
          type="helper"
          multiline
          blurOnSubmit={false}
          autoCorrect
          autoCapitalize="sentences"
          returnKeyType="default"
          keyboardAppearance="dark"
          placeholder={skipTr("Aa")}
          placeholderTextColor={palette.amethystSmoke}
          maxLength={MOST_CHARACTERS.gameComment}
          value={text}
          onChangeText={setText}
          customStyle={[styles.field, growingField]}
        />
        {submitText !== "" && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={staticTr(t("Send"))}
            hitSlop={rel(12)}
            onPress={() => {
              // The button stays pressable while a comment is on its way and is merely dimmed, so
              // this check is what stops a second press from sending the text twice.
              if (!createGameCommentLoading) void createGameComment(submitText);
            }}
          >
            <Image
              source={nativeAssets.artInputSubmitButton}
              style={[styles.submit, createGameCommentLoading && styles.waiting]}
            />
          </TouchableOpacity>
        )}
      </View>
    </Animated.View>
  );
};

/**
 * The field grows with its text up to `maxHeight` and scrolls inside beyond that. `growingField`
 * is applied after `field`, so its values win where both set the same property.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: palette.nightfall },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    paddingHorizontal: rel(16),
    paddingVertical: rel(8),
  },
  field: { flex: 1, maxHeight: rel(104), paddingVertical: rel(8), color: palette.white },
  submit: { width: rel(24), height: rel(24) },
  // While the last comment is being sent.
  waiting: { opacity: 0.4 },
});
