/*
 * Makes the buttons that close or leave a screen from its header. Three factories each take a
 * picture and return a component; they are called once, while the module loads, so each component
 * keeps its identity between renders. Without an `onPress`, a press goes back through the
 * navigation service.
 */
import { StyleSheet } from "react-native";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { nativeAssets, type NativeAsset } from "@/components/images/nativeAssets";
import { TintedImage } from "@/components/images/TintedImage";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { CoreNavIcon, type CoreNavIconProps } from "@/componentsCore/icons/CoreNavIcon";
import type { IconName } from "@/componentsCore/icons/icons";
import { staticTr, t } from "@/translation/tr";
import { goBack } from "../navigationService";

type HeaderButtonProps = {
  canGoBack?: boolean;
  /** In place of going back. */
  onPress?: () => void;
};

/**
 * The spoken label follows from the glyph: "close" is read as Close, and both arrows as Back.
 */
const glyphButton = (glyph: CoreNavIconProps) =>
  function GlyphButton({ onPress = goBack }: HeaderButtonProps) {
    // `hitSlop` widens the touch area without moving the layout. The arrow function around
    // `onPress` keeps the press event from reaching the handler as an argument.
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={glyph.icon === "close" ? staticTr(t("Close")) : staticTr(t("Back"))}
        hitSlop={rel(24)}
        onPress={() => onPress()}
      >
        <CoreNavIcon {...glyph} />
      </TouchableOpacity>
    );
  };

export const LeftBackButton = glyphButton({ icon: "arrow", direction: "left", align: "left" });
export const DownBackButton = glyphButton({ icon: "arrow", direction: "down", align: "left" });
export const CrossButton = glyphButton({ icon: "close", align: "right" });

/**
 * Passes `onPress` on directly, unlike the glyph buttons, which call it without arguments.
 */
const circleButton = (icon: IconName) =>
  function CircleButton({ onPress = goBack }: HeaderButtonProps) {
    return <CoreButtonIcon variant="cta" icon={icon} onPress={onPress} />;
  };

export const LeftBackButtonCircle = circleButton("arrowLeftSmall");
export const DownBackButtonCircle = circleButton("arrowDownSmall");

type TintedButtonProps = { tintColor?: string };

const IMAGE_SIZE = 28;

/**
 * Takes no `onPress`: these buttons can only go back.
 */
const imageButton = (source: NativeAsset) =>
  function ImageButton({ tintColor }: TintedButtonProps) {
    // `styles` is declared further down. That works because it is read on drawing, after the
    // module has loaded.
    const icon = <TintedImage source={source} tintColor={tintColor} style={styles.image} />;
    return <PlioButton type="iconOnly" title="" icon={icon} onPress={goBack} />;
  };

/** For headers that the navigator draws itself. */
export const CrossBackButton = imageButton(nativeAssets.iconClose);
export const ArrowBackButton = imageButton(nativeAssets.iconBack);

const styles = StyleSheet.create({ image: { width: IMAGE_SIZE, height: IMAGE_SIZE } });
