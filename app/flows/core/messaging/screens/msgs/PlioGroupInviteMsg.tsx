/*
 * Draws an invitation to a group as a link message: the text with its links colored, and a card
 * with the group's name, image and member count. Tapping the message or the card's button joins
 * the group by its tag.
 */
import { useMemo } from "react";
import { StyleSheet } from "react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioText } from "@/components/PlioText";
import { emojiList } from "@/referenceData/emoji/emojiList";
import { staticTr, t } from "@/translation/tr";
import { getRegexMatchIndices } from "@/utils/getRegexMatchIndices";
import { utf16FromChar } from "@/utils/utf16FromChar";
import { joinGroupMutation } from "../../joinGroupMutation";
import { nameGroup } from "../../nameGroup";
import { isGroupmateActive } from "../../useGroupmatesQuery";
import type { PlioMsgProps } from "./msgProps";
import { imageSize, PlioLinkMsg } from "./PlioLinkMsg";

/**
 * A link runs up to the next whitespace, so punctuation directly behind it is colored too.
 */
const LINK = /(?:https?:\/\/|www\.)\S+/gi;

const ColoredLinks = ({ text }: { text: string }) => {
  // Matches and the text between them come as two lists, and sorting by start restores the reading
  // order. If a link covers 3 to 10 in a text of length 14, the runs are 0 to 3, 3 to 10 and 10 to
  // 14. Starts differ, so they also serve as keys.
  const { match, nonMatch } = getRegexMatchIndices(text, LINK);
  const runs = [
    ...match.map((range) => ({ range, isLink: true })),
    ...nonMatch.map((range) => ({ range, isLink: false })),
  ].toSorted((a, b) => a.range[0] - b.range[0]);
  return runs.map(({ range, isLink }) => (
    <PlioText key={range[0]} type={isLink ? "small" : "body"} color={isLink ? "turquoise" : "white"}>
      {text.slice(...range)}
    </PlioText>
  ));
};

/**
 * Only an emoji found in the list is drawn as text; others, and null, are left to the avatar
 * component.
 */
const GroupImage = ({ emoji }: { emoji: string | null }) =>
  emoji && emojiList.has(utf16FromChar(emoji)) ? (
    <PlioText align="center" customStyle={styles.emoji}>
      {emoji}
    </PlioText>
  ) : (
    <CoreGroupAvatar emoji={emoji} size={imageSize} />
  );

export const PlioGroupInviteMsg = (props: PlioMsgProps) => {
  const { groupInvite, text } = props.msg;
  const members = groupInvite?.groupUsers.nodes;
  // Counts active members only, so people who left are not included.
  const numMembers = useMemo(() => members?.filter(isGroupmateActive).length ?? 0, [members]);
  if (!text || !groupInvite) return null;
  const { tag, emoji } = groupInvite;
  return (
    <PlioLinkMsg
      {...props}
      linkPreview={{
        title: nameGroup(groupInvite),
        description: staticTr(t("{numMembers} members", { numMembers })),
        buttonText: staticTr(t("Join")),
        image: <GroupImage emoji={emoji} />,
      }}
      content={<ColoredLinks text={text} />}
      onPress={() => {
        // An invitation without a tag is still shown, but a tap does nothing.
        if (tag) void joinGroupMutation({ tag });
      }}
    />
  );
};

/**
 * The font is smaller than its box, 32 for a size of 40, which leaves room around the glyph.
 */
const styles = StyleSheet.create({
  emoji: {
    width: imageSize,
    fontSize: 0.8 * imageSize,
    lineHeight: imageSize,
  },
});
