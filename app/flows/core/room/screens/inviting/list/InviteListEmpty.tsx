import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CachedImage } from "@/components/images/CachedImage";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { nerroUrlFromSlug } from "@/config/mediaUrls";
import { useInviteListTop } from "./inviteListLayout";

type InviteListEmptyProps = { header: ReactNode; explainerText: string };

/** Nobody is there to be invited. */
export const InviteListEmpty = ({ header, explainerText }: InviteListEmptyProps) => (
  <View style={[styles.screen, { paddingTop: useInviteListTop() + rel(16) }]}>
    {header}
    <PlioText type="helper" colorType="light" align="center" customStyle={styles.text}>
      {explainerText}
    </PlioText>
    <CachedImage uri={nerroUrlFromSlug("img/ui/art_friend_boost_capsules.png")} style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  text: { marginTop: rel(32), marginHorizontal: rel(32) },
  picture: { flex: 1, resizeMode: "contain" },
});
