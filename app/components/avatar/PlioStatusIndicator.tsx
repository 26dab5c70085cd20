import { memo } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { CoreIcon } from "../icons/CoreIcon";

/** The dot's diameter, as a share of the avatar's. */
export const STATUS_INDICATOR_RATIO = 0.305;
/** The icon's size, as a share of the dot's diameter. */
export const ICON_RATIO = 0.741;

/** The ring's width, as a share of the dot's diameter. */
const RING_RATIO = 0.1;

const colors: Partial<Record<string, string>> = { AWAY: palette.goldenPoppy, LOBBY: palette.christi };

type PlioStatusIndicatorProps = {
  /** An online status; those without a dot show nothing. */
  status?: string | null;
  size: number;
  style?: StyleProp<ViewStyle>;
};

export const PlioStatusIndicator = memo(function PlioStatusIndicator({
  status,
  size,
  style,
}: PlioStatusIndicatorProps) {
  const isInRoom = status === "ROOM";
  const backgroundColor = colors[status ?? ""];
  if (!isInRoom && !backgroundColor) return null;
  return (
    <View
      style={[
        style,
        styles.dot,
        { width: size, height: size, borderRadius: size, backgroundColor },
        // A ring in the colour of the background, so that the dot stands out from any picture.
        { boxShadow: `0px 0px 0px ${size * RING_RATIO}px ${palette.nightfall}` },
      ]}
    >
      {isInRoom && (
        <>
          <CachedImage uri={nativeAssets.artLiveBackground.uri} style={styles.background} />
          <CoreIcon icon="game" size={size * ICON_RATIO} />
        </>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  dot: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  background: { position: "absolute", width: "100%", height: "100%" },
});
