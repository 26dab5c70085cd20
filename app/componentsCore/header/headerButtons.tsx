import { NavigationRouteContext } from "@react-navigation/native";
import { useContext, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { nativeAssets, type NativeAsset } from "@/components/images/nativeAssets";
import { TintedImage } from "@/components/images/TintedImage";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonIcon } from "../buttons/CoreButtonIcon";
import { CoreNavIcon, type CoreNavIconProps } from "@/components/icons/CoreNavIcon";
import type { IconName } from "@/components/icons/icons";
import { staticTr, t } from "@/translation/tr";
import { closeRoute, goBack } from "@/routes/navigationService";

type HeaderButtonProps = {
  canGoBack?: boolean;
  onPress?: () => void;
};

const tellClose = () => staticTr(t("Close"));
const tellBack = () => staticTr(t("Back"));

type WayBackProps = { children: (leave: () => void) => ReactNode };

/** Closes only its own screen: on a busy phone, a late second tap would otherwise close the next one as well. */
const WayBack = ({ children }: WayBackProps) => {
  const route = useContext(NavigationRouteContext);
  return children(() => (route ? closeRoute(route.key) : goBack()));
};

const glyphButton = (glyph: CoreNavIconProps) =>
  function GlyphButton({ onPress }: HeaderButtonProps) {
    return (
      <WayBack>
        {(leave) => (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={glyph.icon === "close" ? tellClose() : tellBack()}
            hitSlop={rel(24)}
            onPress={() => (onPress ?? leave)()}
          >
            <CoreNavIcon {...glyph} />
          </TouchableOpacity>
        )}
      </WayBack>
    );
  };

export const LeftBackButton = glyphButton({ icon: "arrow", direction: "left", align: "left" });
export const DownBackButton = glyphButton({ icon: "arrow", direction: "down", align: "left" });
export const CrossButton = glyphButton({ icon: "close", align: "right" });

const circleButton = (icon: IconName) =>
  function CircleButton({ onPress }: HeaderButtonProps) {
    return (
      <WayBack>
        {(leave) => (
          <CoreButtonIcon
            variant="cta"
            icon={icon}
            accessibilityLabel={tellBack()}
            onPress={onPress ?? leave}
          />
        )}
      </WayBack>
    );
  };

export const LeftBackButtonCircle = circleButton("arrowLeftSmall");
export const DownBackButtonCircle = circleButton("arrowDownSmall");

type TintedButtonProps = { tintColor?: string };

const IMAGE_SIZE = 28;

const imageButton = (source: NativeAsset, tellLabel: () => string) =>
  function ImageButton({ tintColor }: TintedButtonProps) {
    const icon = (
      <View role="img" accessibilityLabel={tellLabel()}>
        <TintedImage source={source} tintColor={tintColor} style={styles.image} />
      </View>
    );
    return (
      <WayBack>
        {(leave) => <PlioButton type="iconOnly" title="" icon={icon} hitSlop={rel(8)} onPress={leave} />}
      </WayBack>
    );
  };

/** For headers that the navigator draws itself. */
export const CrossBackButton = imageButton(nativeAssets.iconClose, tellClose);
export const ArrowBackButton = imageButton(nativeAssets.iconBack, tellBack);

const styles = StyleSheet.create({ image: { width: IMAGE_SIZE, height: IMAGE_SIZE } });
