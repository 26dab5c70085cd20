/*
 * Draws a top bar with a back or close button on the left, a header in the middle and an action on
 * the right, or a custom header instead of all three. The same `nav.action` serves the drawn
 * button and the hardware back button. The bar gets extra padding at the top when the store says
 * that the screen is full size.
 */
import { useEffect, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { TintedImage } from "@/components/images/TintedImage";
import { fullScreenTopPadding, theme } from "@/components/tokens/theme";
import { onHardwareBack } from "@/platform/hardwareBack";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { useValueRef } from "@/utils/useValueRef";
import { hp, wp } from "@/utils/screenPercentages";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { fullScreenSelector } from "../olderLogin/olderLoginRoute";

type PlioTopNavigationProps = {
  nav?: { type: "BACK" | "CLOSE"; action: () => void };
  header?: ReactNode;
  /**
   * Without it an empty slot of 36 by 36 takes its place. The slot for `nav` is kept as well, so
   * the header stays in the middle of the bar.
   */
  CTA?: ReactNode;
  /** Replaces the three above. */
  customHeader?: ReactNode;
  showSeparator?: boolean;
};

export const PlioTopNavigation = ({
  nav,
  header,
  CTA,
  customHeader,
  showSeparator = false,
}: PlioTopNavigationProps) => {
  const isFullScreen = useTypedSelector(fullScreenSelector);
  // The effect depends on this boolean rather than on `nav`, so a caller may pass a new object on
  // each render without the listener being registered again.
  const hasNav = nav !== undefined;
  // Read at the moment of the press, which spares the effect a dependency on the action itself.
  const action = useValueRef(nav?.action);
  useEffect(() => {
    if (!hasNav) return;
    // The result of `onHardwareBack` is returned as the cleanup of the effect. The listener
    // depends on `nav` alone, so it also works while `customHeader` hides the drawn button.
    return onHardwareBack(() => {
      action.current?.();
      return true;
    });
  }, [action, hasNav]);

  return (
    <View style={[styles.bar, isFullScreen && styles.belowStatusBar, showSeparator && styles.separator]}>
      {customHeader ?? (
        <>
          <View style={styles.slot}>
            {nav && (
              <PlioButton
                type="iconOnly"
                title={nav.type === "BACK" ? staticTr(t("Back")) : staticTr(t("Close"))}
                icon={
                  <TintedImage
                    source={nav.type === "BACK" ? nativeAssets.iconBack : nativeAssets.iconClose}
                    tintColor={theme.colors.dark}
                    style={styles.icon}
                  />
                }
                iconButtonStyle={styles.slot}
                onPress={nav.action}
              />
            )}
          </View>
          {header}
          {CTA ?? <View style={styles.slot} />}
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingTop: hp(2),
    paddingBottom: hp(2),
    paddingHorizontal: wp(5),
    backgroundColor: theme.colors.viewPrimaryBackground,
  },
  belowStatusBar: { paddingTop: hp(2) + fullScreenTopPadding },
  separator: { borderBottomWidth: 1, borderBottomColor: theme.colors.sectionDivider },
  slot: { width: 36, height: 36 },
  icon: { width: "100%", height: "100%" },
});
