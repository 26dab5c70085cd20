/*
 * Draws one hint as two absolutely positioned parts: a box with the text and a small square,
 * turned by 45 degrees, that forms the tip. The bar's side and the point `x`, `y` go into
 * `placeTooltip`, and the two styles that come back are laid over the static ones. A hint without
 * a cross is one large button for `onPress`, while a dismissible one reacts only at its cross,
 * through `onDismiss`.
 */
import { useAtomValue } from "jotai";
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { orientationRoomTopMenuAlignAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { boxMinHeight, containerWidth, placeTooltip } from "./tooltipPlace";
import type { RoomHeaderTooltip } from "./useRoomHeaderTooltips";

/**
 * `highlight` is left out because it concerns the button, not the hint.
 */
type TooltipProps = Omit<RoomHeaderTooltip, "highlight"> & { x: number; y: number; onPress: () => void };

/** A hint that points at a button of the bar. Pressing the hint does the same as the button. */
export const Tooltip = ({
  text,
  dismissible,
  onDismiss,
  leftEdgeAndWide = false,
  x,
  y,
  onPress,
}: TooltipProps) => {
  const side = useAtomValue(orientationRoomTopMenuAlignAtom);
  const { box, tip } = useMemo(
    () => placeTooltip({ side, x, y, leftEdgeAndWide }),
    [side, x, y, leftEdgeAndWide],
  );
  // Both parts are positioned against the parent of this component. The tip comes second so that
  // it is painted over the box and its fill hides the box's border where they meet.
  return (
    <>
      <View style={[styles.container, box]}>
        <TouchableOpacity
          accessible={false}
          // A user who just misses the closing cross must not trigger the button.
          disabled={dismissible}
          activeOpacity={0.8}
          onPress={onPress}
          style={styles.box}
        >
          <PlioText type="helper" colorType="light" align="center" customStyle={styles.text}>
            {text}
          </PlioText>
          {dismissible && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={staticTr(t("Close"))}
              hitSlop={20}
              onPress={onDismiss}
            >
              <CoreIcon icon="clear" size={rel(20)} color="white40" />
            </TouchableOpacity>
          )}
        </TouchableOpacity>
      </View>
      <View style={[styles.tip, tip]} />
    </>
  );
};

/**
 * The container is wider than most texts need, so "box-none" lets touches beside the box reach
 * what lies below it. The tip gets its size and its two border widths from `placeTooltip`.
 */
const styles = StyleSheet.create({
  container: { position: "absolute", width: containerWidth, pointerEvents: "box-none" },
  box: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(4),
    minHeight: boxMinHeight,
    padding: rel(8),
    borderRadius: rel(4),
    borderWidth: rel(1),
    borderColor: palette.edge,
    backgroundColor: palette.nightfall,
    boxShadow: `0px 0px ${rel(12)}px rgba(190, 106, 255, 0.6)`,
  },
  text: { maxWidth: rel(114) },
  tip: {
    position: "absolute",
    borderColor: palette.edge,
    backgroundColor: palette.nightfall,
    transform: [{ rotate: "45deg" }],
    pointerEvents: "none",
  },
});
