/*
 * Tells the user that a search found nothing, with a picture above the text, centred in the space
 * below the header.
 */
import { useAtomValue } from "jotai";
import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { headerHeight, headerHeightLandscape } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { staticTr, t } from "@/translation/tr";
import { hp, wp } from "@/utils/screenPercentages";

/**
 * Computed once at load from the portrait screen, so in landscape the screen's width serves as the
 * page height. The header and some spacing are taken off, to fit the page into what remains.
 */
const heights = {
  portrait: hp(100) - headerHeight - rel(24),
  landscape: wp(100) - headerHeightLandscape - rel(48),
};

/** For a search without results. Fills the page, or with `condensed` only the height of its content. */
export const GamesListEmpty = ({ condensed = false }: { condensed?: boolean }) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  // An undefined height leaves the size to the content, which the condensed form needs.
  const height = condensed ? undefined : heights[isLandscape ? "landscape" : "portrait"];
  return (
    <View style={[styles.page, { height }]}>
      <Image source={nativeAssets.artSadUsers} resizeMode="contain" style={styles.art} />
      <PlioText type="body" color="white" align="center">
        {staticTr(t("Sorry, no results. Please try again."))}
      </PlioText>
    </View>
  );
};

/**
 * The picture may shrink, so on a low page it gives up height and leaves room for the text.
 */
const styles = StyleSheet.create({
  page: { alignItems: "center", justifyContent: "center", gap: rel(16), paddingHorizontal: rel(16) },
  art: { width: rel(224), aspectRatio: 1, flexShrink: 1 },
});
