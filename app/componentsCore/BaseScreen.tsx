import { useEffect, type ReactNode } from "react";
import { StatusBar, StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { ProcessingSpinner } from "./ProcessingSpinner";
import { dismissKeyboard } from "@/platform/keyboard";
import { platform } from "@/platform/platform";
import {
  BaseScreenBackgroundContainer,
  type BackgroundType,
} from "@/components/frames/BaseScreenBackgroundContainer";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";

type BaseScreenProps = {
  children?: ReactNode;
  backgroundType?: BackgroundType;
  showLoading?: boolean;
  loadingComponent?: ReactNode;
  bottomInsetStyle?: StyleProp<ViewStyle>;
  withKeyboardAvoiding?: boolean;
};

/** The frame of the screens outside the tabs: signing in, notices, deleting the account. */
export const BaseScreen = ({
  children,
  backgroundType = "gradient",
  showLoading = false,
  loadingComponent = <ProcessingSpinner />,
  bottomInsetStyle,
  withKeyboardAvoiding = false,
}: BaseScreenProps) => {
  const bottomPadding = Math.max(useSafeAreaInsets().bottom, rel(24));
  useEffect(() => {
    if (showLoading) dismissKeyboard();
  }, [showLoading]);

  const screen = (
    <>
      <StatusBar barStyle="light-content" hidden={platform.OS === "ios"} />
      <BaseScreenBackgroundContainer type={backgroundType}>
        <View style={[styles.content, { paddingBottom: bottomPadding }]}>{children}</View>
        {bottomInsetStyle && (
          <View style={[styles.bottomStrip, { height: bottomPadding }, bottomInsetStyle]} />
        )}
      </BaseScreenBackgroundContainer>
      {showLoading && <View style={[StyleSheet.absoluteFill, styles.loading]}>{loadingComponent}</View>}
    </>
  );
  return withKeyboardAvoiding ? <KeyboardPadding style={styles.avoiding}>{screen}</KeyboardPadding> : screen;
};

const styles = StyleSheet.create({
  avoiding: { flex: 1, backgroundColor: palette.gradientDeepPurple.colors[1] },
  content: { flex: 1, paddingTop: fullScreenTopPadding },
  bottomStrip: { position: "absolute", bottom: 0, left: 0, right: 0, pointerEvents: "none" },
  loading: {
    zIndex: 99,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: palette.nightfall80,
  },
});
