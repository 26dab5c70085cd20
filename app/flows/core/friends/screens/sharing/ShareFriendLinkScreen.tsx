/*
 * Asks the user to send a friend link, with two lines of text above a grid of ways to share it.
 * One share info object, made for this screen's source, feeds both the tracking and the grid. The
 * content scrolls, so that the grid can be reached on a low screen too.
 */
import { ImageBackground, ScrollView, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { ShareGrid } from "../../share/ShareGrid";
import { useShareFriendLinkInfo } from "../../share/useFriendLinkShareInfo";
import { useTrackShareOpened } from "../../share/useTrackShareOpened";

/** Opens after a room that nobody else has joined. */
export const ShareFriendLinkScreen = () => {
  const shareInfo = useShareFriendLinkInfo({ shareSource: "AFTER_ROOM_SHARE_FRIEND_LINK" });
  // Takes the same object as the grid, so that the recorded opening and the sharing belong
  // together.
  useTrackShareOpened(shareInfo);
  return (
    <ImageBackground source={nativeAssets.artMsgScreenBackground} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.texts}>
          <PlioText type="bodyBold" colorType="light" align="center">
            {staticTr(t("Send this link to your friends!"))}
          </PlioText>
          <PlioText type="helper" colorType="light" align="center">
            {staticTr(
              t("When they tap it, they become your friend on {0} and you earn gems {1}", {
                0: noTr.ZINT,
                1: skipTr("💎"),
              }),
            )}
          </PlioText>
        </View>
        <ShareGrid shareInfo={shareInfo} />
      </ScrollView>
    </ImageBackground>
  );
};

/**
 * The header's height is part of the content's padding, not of the screen's, so the texts start
 * below the header while the background also fills the space behind it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  content: {
    gap: rel(32),
    paddingTop: headerHeight + rel(16),
    paddingHorizontal: rel(16),
    paddingBottom: rel(32),
  },
  texts: { gap: rel(8) },
});
