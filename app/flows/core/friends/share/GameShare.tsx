/*
 * Builds the screen from which a game is shared. A hook joins the route's params with the game's
 * link, title and logo into one share info, for either a picture or a message, and the screen
 * hands it to the tracker and to the grid. Until a message has its link, key and title the info is
 * undefined, and just the background shows.
 */
import { useMemo, useState } from "react";
import { ImageBackground, ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { nativeAssets } from "@/components/images/nativeAssets";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useGameQuery } from "@/flows/core/games/useGameQuery";
import { getRandomId } from "@/platform/randomValues";
import type { RootStackParams } from "@/routes/routes";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { getLinkKey } from "./getLinkKey";
import { ShareGrid } from "./ShareGrid";
import type { ShareInfo } from "./shareInfo";
import { useTrackShareOpened } from "./useTrackShareOpened";

type GameShareProps = RootStackParams["GAME_SHARE"];

const useGameShareInfo = ({ gameId, shareSource, img }: GameShareProps): ShareInfo | undefined => {
  const { game } = useGameQuery({ id: gameId, fetchPolicy: "cache-first" });
  // The function is passed, not called: React uses it for the initial state, and the id then stays
  // the same while the screen is mounted.
  const [shareOpenUuid] = useState(getRandomId);
  // The empty object leaves all three undefined while there is no game, where destructuring
  // undefined would throw.
  const { shareLink: link, title, logoUrl } = game ?? {};
  // getLinkKey logs a link that it can't parse, so the memo also keeps that entry from being
  // repeated on each render.
  const linkKey = useMemo(() => (link ? getLinkKey(link) : undefined), [link]);

  return useMemo(() => {
    const common = {
      shareAppBadgeIcon: "shareCut",
      logPrefix: "GAME_SHARE",
      shareSource,
      shareOpenUuid,
    } as const;
    // A picture doesn't wait for the game: it can be shared while linkKey is still undefined.
    if (img) return { ...common, type: "IMG", linkKey, img };
    if (!link || !linkKey || !title) return undefined;
    const previewTitle = staticTr(t("Play {0} on {1} right now! 🔥", { 0: title, 1: noTr.ZINT }));
    return {
      ...common,
      type: "MSG",
      link,
      linkKey,
      previewTitle,
      msg: skipTr(`${previewTitle} ${link}`),
      title: staticTr(t("Share Game Link")),
      previewImage: { type: "image", source: logoUrl ?? null },
    };
  }, [img, link, linkKey, logoUrl, shareOpenUuid, shareSource, title]);
};

/** Shares a game, or a picture that it has made. */
export const GameShare = (props: GameShareProps) => {
  const shareInfo = useGameShareInfo(props);
  const { bottom } = useSafeAreaInsets();
  // Called before the check for undefined, since hooks must run in the same order in every render.
  useTrackShareOpened(shareInfo);
  return (
    <ImageBackground source={nativeAssets.artCommentsScreenBackround} style={styles.screen}>
      {shareInfo && (
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + rel(24) }]}>
          <ShareGrid shareInfo={shareInfo} />
        </ScrollView>
      )}
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  content: { paddingTop: headerHeight + rel(16), paddingHorizontal: rel(16) },
});
