/*
 * Draws an avatar with a text beside it, as the heading of the report screens. The caller sets the
 * avatar's size and the text's look.
 */
import { StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioText, type PlioTextProps } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";

type ReportedUserProps = Pick<PlioTextProps, "type" | "colorType" | "children"> & {
  avatar?: Avatar | null;
  avatarSize: number;
};

export const ReportedUser = ({ avatar, avatarSize, ...textProps }: ReportedUserProps) => (
  <View style={styles.row}>
    <PlioAvatar avatar={avatar} size={avatarSize} />
    <PlioText {...textProps} customStyle={styles.text} />
  </View>
);

/**
 * `flexShrink` lets a long name wrap inside the row instead of running over its edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: rel(12) },
  text: { flexShrink: 1 },
});
