/*
 * Draws a bar with a cancel button, an optional title and a save button. Each side reports its
 * width after layout, and the greatest width seen becomes the minimum of both. What saving and
 * cancelling do, and when saving is possible, is up to the parent.
 */
import { useState } from "react";
import { StyleSheet, View, type LayoutChangeEvent } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { HeaderTitle } from "@/componentsCore/header/HeaderTitle";
import { contentHeight, headerHeight } from "@/components/tokens/headerSizes";
import { staticTr, t } from "@/translation/tr";

type PickerScreenHeaderProps = {
  onSave: () => void;
  onCancel: () => void;
  saveDisabled?: boolean;
  title?: string;
};

/** Floats above a picker screen, which leaves `headerHeight` free at its top. */
export const PickerScreenHeader = ({ onSave, onCancel, saveDisabled, title }: PickerScreenHeaderProps) => {
  // Both sides get the width of the wider one, so that the title stays in the middle of the screen.
  const [sideWidth, setSideWidth] = useState(0);
  // Both sides report here, in either order. With widths of 90 and 70 the state goes from 0 to 90;
  // the narrower side then grows to 90 and reports that, which changes nothing, so the layout
  // settles. The value never falls, even if a label gets shorter.
  const widen = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width } = nativeEvent.layout;
    setSideWidth((widest) => Math.max(widest, width));
  };
  // A minimum and not a fixed width: at the first layout it is 0, and the sides must take their
  // natural width to be measured.
  const side = { minWidth: sideWidth };

  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <View onLayout={widen} style={[styles.left, side]}>
          <CoreButtonBadge variant="danger" label={staticTr(t("Cancel"))} onPress={onCancel} />
        </View>
        <View style={styles.middle}>{title ? <HeaderTitle title={title} /> : null}</View>
        <View onLayout={widen} style={[styles.right, side]}>
          <CoreButtonBadge
            variant="cta"
            label={staticTr(t("Save"))}
            disabled={saveDisabled}
            onPress={onSave}
          />
        </View>
      </View>
    </View>
  );
};

/**
 * The inner padding of `left` and `right` is part of the measured width, so the title keeps its
 * distance from the buttons. `middle` gets what is left between two equal sides.
 */
const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: headerHeight,
    paddingTop: fullScreenTopPadding,
    paddingHorizontal: rel(16),
  },
  row: { flexDirection: "row", alignItems: "center", height: contentHeight },
  left: { flexDirection: "row", paddingRight: rel(8) },
  middle: { flex: 1 },
  right: { flexDirection: "row", justifyContent: "flex-end", paddingLeft: rel(8) },
});
