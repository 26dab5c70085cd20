import { useMemo, type ReactNode } from "react";
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from "react-native";
import { palette } from "@/components/tokens/palette";
import { getSystemVersion } from "@/platform/deviceFacts";
import { platform } from "@/platform/platform";

export type AvatarFrameProps = {
  /** In points, not in design units. */
  size: number;
  isCropped?: boolean;
  isInactive?: boolean;
  /** Cannot change the frame's size, radius and clipping. */
  customStyle?: StyleProp<ViewStyle>;
  /** Draws one more layer over the whole frame. */
  customOverlayStyle?: StyleProp<ViewStyle>;
};

/** Old systems clip a round frame only if it has a border. */
const needsBorder = platform.OS === "android" && Number.parseInt(getSystemVersion(), 10) <= 7;

export const useStyles = (isCropped: boolean, size: number, isLoading: boolean) =>
  useMemo(() => {
    const square = { width: size, height: size };
    const rootStyle: ViewStyle = { ...square, alignItems: "center", justifyContent: "center" };
    if (isCropped) Object.assign(rootStyle, { borderRadius: size / 2, overflow: "hidden" });
    if (isCropped && needsBorder)
      Object.assign(rootStyle, { borderWidth: 1, borderColor: palette.transparent });
    const imgStyle: ImageStyle = {
      ...square,
      position: "absolute",
      opacity: isCropped || !isLoading ? 1 : 0,
    };
    const overlayStyle: ViewStyle = {
      ...square,
      position: "absolute",
      backgroundColor: palette.plum,
      opacity: 0.6,
    };
    return { rootStyle, imgStyle, overlayStyle };
  }, [isCropped, size, isLoading]);

type Props = Omit<AvatarFrameProps, "size" | "isCropped"> & {
  styles: ReturnType<typeof useStyles>;
  children: ReactNode;
  loader?: ReactNode;
};

export const AvatarFrame = ({
  styles,
  isInactive,
  customStyle,
  customOverlayStyle,
  children,
  loader,
}: Props) => (
  <View style={[customStyle, styles.rootStyle]}>
    {children}
    {isInactive && <View style={styles.overlayStyle} />}
    {customOverlayStyle && <View style={[StyleSheet.absoluteFill, customOverlayStyle]} />}
    {loader}
  </View>
);
