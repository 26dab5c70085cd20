/*
 * Draws a message made of words or emoji. useMsgText picks the string, layOutEmoji decides whether
 * it is emoji alone, and the result goes into PlioBaseMsg either as large emoji or as ordinary
 * text.
 */
import { useMemo } from "react";
import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { theme } from "@/components/tokens/theme";
import { useTypedSelector } from "@/store/useTypedSelector";
import { dynamicTr, noTr, skipTr, staticTr, t } from "@/translation/tr";
import { layOutEmoji } from "./emojiText";
import type { PlioMsgProps } from "./msgProps";
import { PlioBaseMsg } from "./PlioBaseMsg";

const useMsgText = ({ msg: { cannedMsgId, text }, kind }: PlioMsgProps): string => {
  const phrase = useTypedSelector(({ entities }) => entities.cannedMsgs.get(cannedMsgId)?.text);
  // A canned phrase wins over the message's own text. While the phrase is not in the store, the
  // code falls through to that text.
  if (cannedMsgId && phrase) return dynamicTr(phrase);
  if (text !== null) return skipTr(text);
  // An empty string makes the component render nothing.
  return kind === "UNKNOWN" ? staticTr(t("Update {0} to see this message.", { 0: noTr.ZINT })) : "";
};

export const PlioTextMsg = (props: PlioMsgProps) => {
  const text = useMsgText(props);
  const emoji = useMemo(() => layOutEmoji(text), [text]);
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!props.senderId || !text) return null;
  if (emoji)
    return (
      <PlioBaseMsg {...props} isTextType={false}>
        <PlioText customStyle={styles.emoji}>{emoji}</PlioText>
      </PlioBaseMsg>
    );
  return (
    <PlioBaseMsg {...props} isTextType>
      <PlioText type={props.kind === "UNKNOWN" ? "helper" : "body"} colorType="light">
        {text}
      </PlioText>
    </PlioBaseMsg>
  );
};

const EMOJI_SIZE = 1.4 * theme.text.heading.size;

const styles = StyleSheet.create({ emoji: { fontSize: EMOJI_SIZE, lineHeight: 1.7 * EMOJI_SIZE } });
