import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { BaseScreen } from "@/componentsCore/BaseScreen";
import { FadingEdge } from "@/components/frames/FadingEdge";
import { FooterWithLinks } from "@/components/frames/FooterWithLinks";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { ActionCard } from "./ActionCard";
import { CancellableSpinner } from "./CancellableSpinner";

type CardScreenProps = {
  showLoading: boolean;
  /** Without it, the loading cannot be cancelled. */
  onCancel?: () => void;
  children?: ReactNode;
};

export const CardScreen = ({ showLoading, onCancel, children }: CardScreenProps) => (
  <BaseScreen
    backgroundType="image"
    bottomInsetStyle={styles.bottom}
    showLoading={showLoading}
    loadingComponent={onCancel && <CancellableSpinner onCancel={onCancel} />}
  >
    <View style={styles.ground}>
      <FadingEdge edge="top" color={palette.black} height={rel(240)} />
    </View>
    <View style={styles.upperPart}>
      <Image source={nativeAssets.artPlioLogoGlow} resizeMode="contain" style={styles.logo} />
    </View>
    <ActionCard>{children}</ActionCard>
    <View style={styles.footer}>
      <FooterWithLinks />
    </View>
  </BaseScreen>
);

const styles = StyleSheet.create({
  ground: { position: "absolute", bottom: 0, left: 0, right: 0 },
  upperPart: { flex: 1 },
  // Larger than the upper part, but only the logo's glow reaches beyond it.
  logo: { position: "absolute", top: "-16%", bottom: "-16%", left: 0, right: 0 },
  footer: { marginTop: rel(24) },
  bottom: { backgroundColor: palette.black },
});
