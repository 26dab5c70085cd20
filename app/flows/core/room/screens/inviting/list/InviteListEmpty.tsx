/*
 * Stacks the header, an explanation and a picture in one scroll view, in place of the list. The
 * padding at the top follows the orientation through `useInviteListTop`, which is a hook and so
 * has to be called on every render, as it is here.
 */
import type { ReactNode } from "react";
import { Image, ScrollView, StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { nerroUrlFromSlug } from "@/config/mediaUrls";
import { useInviteListTop } from "./inviteListLayout";

type InviteListEmptyProps = { header: ReactNode; explainerText: string };

/** Shown when there is nobody to invite. */
export const InviteListEmpty = ({ header, explainerText }: InviteListEmptyProps) => (
  <ScrollView
    style={styles.screen}
    contentContainerStyle={[styles.content, { paddingTop: useInviteListTop() + rel(16) }]}
  >
    {header}
    <PlioText type="helper" colorType="light" align="center" customStyle={styles.text}>
      {explainerText}
    </PlioText>
    <Image
      source={{ uri: nerroUrlFromSlug("img/ui/art_friend_boost_capsules.png") }}
      resizeMode="contain"
      style={styles.picture}
    />
  </ScrollView>
);

/**
 * The content fills at least the screen, and the picture takes the height that is left. It starts
 * from a basis of 160 scaled units, so on a low screen the content scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  content: { flexGrow: 1 },
  text: { marginTop: rel(32), marginHorizontal: rel(32) },
  picture: { flexGrow: 1, flexBasis: rel(160) },
});
