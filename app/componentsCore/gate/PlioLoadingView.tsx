/*
 * Decides what a screen shows, in a fixed order: a lock comes first, then a spinner alone, then
 * the content, with a spinner over it if it is still loading. The lock is read from the store for
 * the given tab, so it can replace the content at any time without the parent's help.
 */
import { memo, type ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { useTypedSelector } from "@/store/useTypedSelector";
import { lockSelector } from "./lockSelector";
import type { TabName } from "@/routes/routes";
import { LockedView } from "./LockedView";

type PlioLoadingViewProps = {
  loading?: boolean;
  /** Keeps the content visible below the spinner. */
  isTransparent?: boolean;
  children?: ReactNode;
  /**
   * Styles the content's container only; the locked view and the lone spinner ignore it.
   */
  viewStyle?: StyleProp<ViewStyle>;
  /** The tab whose lock applies. */
  currentTab?: TabName | null;
  dark?: boolean;
};

/** Shows a screen's content, or a spinner while it loads, or why the screen is locked. */
export const PlioLoadingView = memo(function PlioLoadingView({
  loading = false,
  isTransparent = false,
  children,
  viewStyle,
  currentTab = null,
  dark = false,
}: PlioLoadingViewProps) {
  // Without a tab, the locks of single tabs do not apply, but global maintenance and the login
  // lock still do.
  const { lockType, ...lock } = useTypedSelector((state) => lockSelector(state, currentTab));
  const background = dark ? styles.dark : styles.light;

  if (lockType)
    return (
      <View style={[styles.screen, styles.centered, background]}>
        <LockedView lockType={lockType} {...lock} />
      </View>
    );
  // The children are not rendered here, so they lose their local state when loading begins.
  // `isTransparent` keeps them mounted.
  if (loading && !isTransparent)
    return (
      <View style={[styles.screen, styles.centered]}>
        <CoreIcon icon="loading" size={rel(36)} color="lilac" />
      </View>
    );
  return (
    <View style={[styles.screen, background, viewStyle]}>
      {children}
      {loading && (
        <View style={[StyleSheet.absoluteFill, styles.centered, styles.veil]}>
          <CoreIcon icon="loading" size={rel(36)} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  centered: { alignItems: "center", justifyContent: "center" },
  light: { backgroundColor: theme.colors.viewPrimaryBackground },
  dark: { backgroundColor: palette.nightfall },
  veil: { backgroundColor: theme.colors.transparentLoadingViewBackground },
});
