/** The texts of system messages about a group. Until a name is loaded, they use general words. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { rel } from "@/components/tokens/sizes";
import { platform } from "@/platform/platform";
import { staticTr, t } from "@/translation/tr";

/**
 * Null, undefined and an empty string all count as not loaded, because the functions below test
 * for truth.
 */
type Name = string | null | undefined;

/**
 * Needs both names. If either is missing, the whole sentence gives way to the general one, so no
 * half-filled text appears. The emoji stays outside the text given to t.
 */
export const getSystemAddedUserMsg = (initiatorDisplayName: Name, aboutUserDisplayNames: Name): string =>
  initiatorDisplayName && aboutUserDisplayNames
    ? `${staticTr(t("{initiatorDisplayName} added {aboutUserDisplayNames}", { initiatorDisplayName, aboutUserDisplayNames }))} 🥳`
    : `${staticTr(t("New member added"))} 🎉`;

export const getSystemJoinedGroupMsg = (initiatorDisplayName: Name): string =>
  initiatorDisplayName
    ? `${staticTr(t("{initiatorDisplayName} joined the group", { initiatorDisplayName }))} 🥳`
    : `${staticTr(t("New member joined"))} 🎉`;

/**
 * Here the name itself ends the sentence, so no emoji follows it; the general text has one.
 */
export const getSystemChangedNameMsg = (initiatorDisplayName: Name, name: Name): string =>
  initiatorDisplayName && name
    ? staticTr(t("{initiatorDisplayName} named the group {name}", { initiatorDisplayName, name }))
    : `${staticTr(t("Group name is updated"))} 🎉`;

/**
 * Gives elements when both values are known, because the icon is a component within the line, and
 * a plain string otherwise. Callers must be able to render either.
 */
export const getSystemChangedEmojiMsg = (initiatorDisplayName: Name, emoji: Name): ReactNode =>
  initiatorDisplayName && emoji ? (
    <>
      {staticTr(t("{initiatorDisplayName} set the icon to", { initiatorDisplayName }))}{" "}
      <View style={platform.OS === "android" && styles.onTextLine}>
        <CoreGroupAvatar emoji={emoji} size={rel(22)} noBackground useLocalEmojiAssets />
      </View>
    </>
  ) : (
    `${staticTr(t("Group icon is updated"))} 🎉`
  );

/**
 * The second name decides the meaning: "Ann" and "Bob" give "Ann removed Bob from the group",
 * while "Ann" alone gives "Ann left the group".
 */
export const getSystemLeftGroupMsg = (initiatorDisplayName: Name, aboutUserDisplayName: Name): string => {
  // Comes first because both sentences below begin with this name.
  if (!initiatorDisplayName) return staticTr(t("A member left the group"));
  return aboutUserDisplayName
    ? staticTr(
        t("{initiatorDisplayName} removed {aboutUserDisplayName} from the group", {
          initiatorDisplayName,
          aboutUserDisplayName,
        }),
      )
    : staticTr(t("{initiatorDisplayName} left the group", { initiatorDisplayName }));
};

/**
 * Moves the icon down without changing the layout around it; applied on Android.
 */
const styles = StyleSheet.create({ onTextLine: { transform: [{ translateY: rel(6) }] } });
