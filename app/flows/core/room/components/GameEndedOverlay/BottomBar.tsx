import { useAtomValue } from "jotai";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { palette, solidColor, type Gradient, type PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { withOpacity } from "@/components/tokens/withOpacity";
import { Pressable } from "@/components/touch/touchables";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { staticTr, t } from "@/translation/tr";
import { BAR_HEIGHT, BAR_LIFT, getSideInset } from "./cardSizes";

type BottomBarProps = {
  background: PaletteColor;
  icon: ReactNode;
  text: string;
  /** Shown before the button that opens the games. */
  children?: ReactNode;
  onPress?: () => void;
  onGamesPress?: () => void;
};

/** One line about the game at the lower edge of the screen. */
export const BottomBar = ({ background, icon, text, children, onPress, onGamesPress }: BottomBarProps) => {
  const { bottom } = useSafeAreaInsets();
  const side = getSideInset(useAtomValue(orientationAnyLandscapeAtom));
  return (
    <View style={[styles.strip, { height: rel(87) + bottom }]}>
      <GradientView gradient={shade} style={styles.shade} />
      <View
        style={[
          styles.bar,
          { left: side, right: side, bottom: bottom + BAR_LIFT, backgroundColor: solidColor(background) },
        ]}
      >
        <Image source={nativeAssets.artGameEndedStars} style={styles.stars} />
        <View style={styles.message}>
          {icon}
          <PlioText type="helperBold" colorType="light" numberOfLines={2} customStyle={styles.text}>
            {text}
          </PlioText>
        </View>
        {/* Below the buttons, since a browser allows no button in another. */}
        {onPress && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={text}
            onPress={onPress}
            style={StyleSheet.absoluteFill}
          />
        )}
        {children}
        <CoreButtonIcon
          variant="dark"
          icon="game"
          accessibilityLabel={staticTr(t("Games"))}
          disabled={!onGamesPress}
          onPress={onGamesPress}
        />
      </View>
    </View>
  );
};

const shade: Gradient = { colors: [withOpacity(palette.nightfall, 0), withOpacity(palette.nightfall, 0.9)] };

const styles = StyleSheet.create({
  strip: { position: "absolute", left: 0, right: 0, bottom: 0, pointerEvents: "box-none" },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  bar: {
    position: "absolute",
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    height: BAR_HEIGHT,
    paddingHorizontal: rel(8),
    borderRadius: rel(8),
    overflow: "hidden",
  },
  stars: { position: "absolute", top: rel(-8), width: rel(64), height: rel(64) },
  message: { flex: 1, flexDirection: "row", alignItems: "center", gap: rel(8) },
  text: { flex: 1 },
});
