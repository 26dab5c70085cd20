/*
 * Shows a group of actions as buttons and keeps a stack of the nested groups opened so far.
 * Pressing an action with a nested group pushes that group, and the back button in the header pops
 * one. After such a change a layout effect gives the screen's header the new title and buttons.
 * Other actions close the sheet through `onClose` and then run, unless they ask to keep it open.
 */
import type { StackNavigationOptions } from "@react-navigation/stack";
import { useLayoutEffect, useRef, useState, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { FadeInLeft, FadeOutLeft } from "react-native-reanimated";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary, type CoreButtonPrimaryProps } from "@/componentsCore/buttons/CoreButtonPrimary";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { CrossButton, LeftBackButton } from "../header/headerButtons";
import { useValueRef } from "@/utils/useValueRef";

export type ActionGroup = { header: string; actions: ActionSheetAction[] };

/**
 * An action either runs or opens a nested group, never both. The fields typed as undefined let
 * TypeScript tell the two apart by testing `onPress` alone.
 */
export type ActionSheetAction = Omit<CoreButtonPrimaryProps, "variant" | "onPress"> &
  (
    | { onPress: () => void; noAutoClose?: boolean; nested?: undefined }
    | { onPress?: undefined; nested: ActionGroup }
  );

type CoreActionSheetProps = {
  /**
   * Compared by identity: a new object, even with equal content, leads back to the first list. A
   * parent that renders again while the sheet is open should pass the same object.
   */
  actions: ActionGroup;
  setHeaderOptions: (
    options: Pick<StackNavigationOptions, "headerTitle" | "headerLeft" | "headerRight">,
  ) => void;
  onClose: () => void;
  children?: ReactNode;
};

/**
 * Used instead of undefined, for which the stack's header would show its own back button.
 */
const noButton = () => null;

/** A list of actions, which can open nested lists. The screen's header shows the title of the current one. */
export const CoreActionSheet = ({ actions, setHeaderOptions, onClose, children }: CoreActionSheetProps) => {
  const isAnimated = Boolean(useDynamicFlags().dynamicFlags.animatedAllLayout);
  const [root, setRoot] = useState(actions);
  const [nested, setNested] = useState<ActionGroup[]>([]);
  // Setting state while rendering makes React render again before it shows anything, so an
  // outdated nested list never appears. It happens once per change, since `root` then equals
  // `actions`.
  if (root !== actions) {
    setRoot(actions);
    setNested([]);
  }

  const depth = nested.length;
  // With an empty stack `at(-1)` is undefined and the first list shows. With one nested group
  // open, `depth` is 1 and that group is the last item.
  const group = nested.at(-1) ?? actions;
  // Read through a ref, so that a parent that passes a new function on each render does not set
  // off the effect each time.
  const headerOptions = useValueRef(setHeaderOptions);
  useLayoutEffect(() => {
    const goUp = () => setNested((groups) => groups.slice(0, -1));
    headerOptions.current({
      headerTitle: group.header,
      headerLeft: depth > 0 ? () => <LeftBackButton onPress={goUp} /> : noButton,
      headerRight: depth > 0 ? noButton : () => <CrossButton />,
    });
  }, [depth, group, headerOptions]);

  // A ref and not state, because a second tap can come before the next render. Once true it stays
  // true for as long as the sheet is mounted.
  const hasClosed = useRef(false);
  const press = (action: ActionSheetAction) => {
    // On a busy phone a second tap can arrive while the sheet is closing, and would close the next screen.
    if (hasClosed.current) return;
    if (!action.onPress) {
      setNested((groups) => [...groups, action.nested]);
      return;
    }
    hasClosed.current = !action.noAutoClose;
    if (!action.noAutoClose) onClose();
    // Later, so that the sheet is already closing when the action runs.
    setTimeout(action.onPress, 0);
  };

  // The key contains the depth, so the first button changes from `0-0` to `1-0` when a nested list
  // opens. React then mounts new views, and the animations run instead of the old buttons just
  // changing their labels.
  return (
    <View style={styles.sheet}>
      {children ? <View style={styles.above}>{children}</View> : null}
      <View style={styles.actions}>
        {group.actions.map((action, index) => (
          <Animated.View
            key={`${depth}-${index}`}
            entering={isAnimated ? FadeInLeft.duration(400) : undefined}
            exiting={isAnimated ? FadeOutLeft.duration(400) : undefined}
          >
            <CoreButtonPrimary {...action} variant="default" onPress={() => press(action)} />
          </Animated.View>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: rel(16) },
  above: { paddingBottom: rel(16) },
  actions: { gap: rel(16) },
});
