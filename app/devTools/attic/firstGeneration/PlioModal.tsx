/*
 * Slides a panel up from the bottom over a dimmed backdrop, and slides it out again before the
 * native modal goes away. The caller controls `visible`, while `isOpen` holds the state of the
 * native modal and lags behind on closing. Inside the modal the content is mounted by `visible`,
 * so its exit animations can play while `isOpen` is still true. `PlioModalHeader` is an optional
 * child that lays out a title beside the close icon.
 */
import { useEffect, useState, type ReactNode } from "react";
import {
  Image,
  LayoutAnimation,
  Modal,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import Animated, { FadeIn, FadeOut, SlideInDown, SlideOutDown } from "react-native-reanimated";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { nativeAssets } from "@/components/images/nativeAssets";
import { useKeyboardState } from "@/components/keyboard/useKeyboardState";
import { theme } from "@/components/tokens/theme";
import { Pressable } from "@/components/touch/touchables";
import { dismissKeyboard } from "@/platform/keyboard";
import { platform } from "@/platform/platform";
import { staticTr, t } from "@/translation/tr";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";

/**
 * Shared by the animations and by the timer that closes the native modal. With a shorter timer the
 * modal would vanish in the middle of the slide.
 */
const MOVE_MS = 300;

type PlioModalProps = {
  children?: ReactNode;
  visible: boolean;
  onRequestClose?: () => void;
  /** Called after the closing animation. */
  onModalHide?: () => void;
};

export const PlioModal = ({ children, visible, onRequestClose, onModalHide }: PlioModalProps) => {
  const [isOpen, setIsOpen] = useState(visible);
  // Opening needs no delay, so it is done while rendering; the check on `isOpen` keeps this from
  // looping.
  if (visible && !isOpen) setIsOpen(true);
  useEffect(() => {
    // There is something to wait for only between the moment `visible` turns false and the end of
    // the animation.
    if (visible || !isOpen) return;
    const timer = setTimeout(() => {
      setIsOpen(false);
      onModalHide?.();
    }, MOVE_MS);
    // If the modal is shown again within the 300 ms, the timer is dropped: it stays open and
    // `onModalHide` is not called. A new `onModalHide` function during the closing restarts the
    // wait, so callers do better to pass a stable one.
    return () => clearTimeout(timer);
  }, [isOpen, onModalHide, visible]);

  const { isKeyboardShown } = useKeyboardState();
  // `isKeyboardShown` is a dependency without being read: each change of it prepares an animation
  // for the layout change that follows on Android.
  useEffect(() => {
    if (visible && platform.OS === "android")
      LayoutAnimation.configureNext(LayoutAnimation.create(150, "easeInEaseOut", "scaleY"));
  }, [isKeyboardShown, visible]);

  // For the backdrop and the system's close request. Without `onRequestClose` a press on the
  // backdrop merely hides the keyboard, and there is no close button.
  const requestClose = () => {
    dismissKeyboard();
    onRequestClose?.();
  };

  return (
    <Modal
      transparent
      statusBarTranslucent
      supportedOrientations={["portrait", "portrait-upside-down"]}
      visible={isOpen}
      onRequestClose={requestClose}
    >
      {visible && (
        <>
          <Animated.View
            entering={FadeIn.duration(MOVE_MS)}
            exiting={FadeOut.duration(MOVE_MS)}
            style={StyleSheet.absoluteFill}
          >
            <Pressable onPress={requestClose} style={styles.backdrop} />
          </Animated.View>
          <Animated.View
            entering={SlideInDown.duration(MOVE_MS)}
            exiting={SlideOutDown.duration(MOVE_MS)}
            style={styles.frame}
          >
            <KeyboardPadding style={styles.panel}>
              {children}
              {onRequestClose && (
                <View style={styles.close}>
                  <PlioButton
                    type="iconOnly"
                    title={staticTr(t("Close"))}
                    icon={<Image source={nativeAssets.iconCloseGrey} style={styles.closeIcon} />}
                    iconButtonStyle={styles.closeButton}
                    onPress={onRequestClose}
                  />
                </View>
              )}
            </KeyboardPadding>
          </Animated.View>
        </>
      )}
    </Modal>
  );
};

type PlioModalHeaderProps = { children?: ReactNode; customStyle?: StyleProp<ViewStyle> };

export const PlioModalHeader = ({ children, customStyle }: PlioModalHeaderProps) => (
  <View style={[styles.header, customStyle]}>{children}</View>
);

const { colors, values } = theme;

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: colors.shadowColor, opacity: 0.8 },
  frame: { position: "absolute", bottom: values.modalBottomPadding, left: 3, right: 3 },
  panel: {
    width: "100%",
    maxHeight: values.modalMaxHeight,
    borderRadius: values.llamaRadius,
    overflow: "hidden",
    backgroundColor: colors.modalForeground,
  },
  close: { position: "absolute", top: 0, right: 0, zIndex: 1 },
  closeButton: {
    paddingVertical: values.modalCloseIconVerticalPadding,
    paddingHorizontal: values.modalCloseIconHorizontalPadding,
  },
  closeIcon: { width: values.modalCloseIconSize, height: values.modalCloseIconSize, opacity: 0.5 },
  header: {
    width: "100%",
    paddingTop: 35,
    paddingBottom: 20,
    // Leaves room for the close icon.
    paddingHorizontal: 2 * values.modalCloseIconHorizontalPadding + values.modalCloseIconSize,
    borderBottomWidth: 1,
    borderBottomColor: colors.modalSeparatorLine,
  },
});
