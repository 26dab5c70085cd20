/*
 * Draws the artwork at the top of the gem centre, with the user's balance laid over its lower
 * edge. The balance comes from the cache first and is a loading icon until it is known, so that no
 * wrong number shows. The view around the balance is also registered as a target for the animation
 * of claimed gems.
 */
import { Image, StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { staticTr, t } from "@/translation/tr";
import { Priority } from "../claim/claimState";
import { useRegisterGemsClaimAnimationTarget } from "../claim/claimTargets";
import { RollingNumber } from "../claim/RollingNumber";

export const Header = () => {
  const { gems, isKnown } = useGemsAndPurchasesQuery({ fetchPolicy: "cache-first" });
  // `viewProps` belong on the view that directly wraps the ring. On an outer view the target would
  // have the size and place of the whole column or header.
  const { viewProps } = useRegisterGemsClaimAnimationTarget(Priority.normal);
  return (
    <View style={styles.header}>
      <View>
        <Image source={nativeAssets.artGemCenterHeader} style={styles.art} />
        <View style={styles.column}>
          <PlioText type="microBold" color="mauve" transform="uppercase">
            {staticTr(t("Your Gems"))}
          </PlioText>
          <View {...viewProps}>
            <GradientView gradient={palette.gradientPlio} style={styles.ring}>
              <View style={styles.pill}>
                {isKnown ? (
                  <RollingNumber value={gems} type="subheadingBold" color="turquoise" align="center" />
                ) : (
                  <CoreIcon icon="loading" size={rel(16)} color="turquoise" />
                )}
              </View>
            </GradientView>
          </View>
        </View>
      </View>
    </View>
  );
};

/**
 * The corner radii derive from these two sizes. The pill's is half its height, which makes its
 * ends round; the ring's adds its own width, `rel(32) / 2 + rel(2)`, so that both curves share a
 * centre and the border is equally wide all round.
 */
const PILL_HEIGHT = rel(32);
const RING = rel(2);

const styles = StyleSheet.create({
  // `zIndex`: the glow around the balance covers what is below the header.
  header: { zIndex: 1, alignItems: "center", backgroundColor: palette.nightfall },
  art: { width: rel(375), height: rel(240) },
  column: { position: "absolute", bottom: rel(18.5), left: 0, right: 0, alignItems: "center", gap: rel(4) },
  ring: {
    padding: RING,
    borderRadius: PILL_HEIGHT / 2 + RING,
    boxShadow: `0px 0px ${rel(30)}px ${palette.lavender80}`,
  },
  pill: {
    height: PILL_HEIGHT,
    justifyContent: "center",
    paddingHorizontal: rel(14),
    borderRadius: PILL_HEIGHT / 2,
    backgroundColor: palette.nightfall80,
    overflow: "hidden",
  },
});
