/*
 * Shows a modal list of buttons whose visibility is held in the central state, not in the
 * component. Pressing a button or dismissing the modal dispatches a close action with the sheet's
 * name; the state then hides the modal, and the end of its animation is reported with a further
 * action. Unmounting dispatches a close as well.
 */
import { useEffect, type ReactNode } from "react";
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { change, dispatch, request } from "@/requests/request";
import { theme } from "@/components/tokens/theme";
import { useTypedSelector } from "@/store/useTypedSelector";
import type { PlioButtonColorType } from "@/components/firstGeneration/buttons/generatedStyles";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { PlioActivityIndicator } from "./PlioActivityIndicator";
import { PlioModal, PlioModalHeader } from "./PlioModal";

type SheetAction = {
  title: string;
  onPress: () => void;
  colorType?: PlioButtonColorType;
  /** If set, shows a check mark, which is dark when this is true. */
  isSelected?: boolean;
  disabled?: boolean;
  icon?: ReactNode;
  /**
   * Leaves the sheet open after the press, for instance to tick several entries in turn.
   */
  preventCloseOnPress?: boolean;
};

type ActionSheetProps = {
  actionSheetName: string;
  actions: SheetAction[];
  children?: ReactNode;
  optionalContent?: ReactNode;
  customHeaderStyle?: StyleProp<ViewStyle>;
  loading?: boolean;
  nonDismissible?: boolean;
  /**
   * Called when the user dismisses the sheet, but not when an action closes it.
   */
  onRequestClose?: () => void;
};

/** Visible while the central state names it as the open sheet. */
export const ActionSheet = ({
  actionSheetName,
  actions,
  children,
  optionalContent,
  customHeaderStyle,
  loading = false,
  nonDismissible = false,
  onRequestClose,
}: ActionSheetProps) => {
  // The sheet counts as hidden as soon as a closing animation is recorded, even if `activeSheet`
  // still names it.
  const isVisible = useTypedSelector(
    ({ actionSheet }) => actionSheet.activeSheet === actionSheetName && !actionSheet.animatingCloseForSheet,
  );
  const closeSheet = () => dispatch(change("CLOSE_ACTION_SHEET", { actionSheetName }));

  // Does its work in the cleanup: on unmounting, and with the old name if the name changes. It
  // runs whether or not the sheet is open.
  useEffect(
    () => () => {
      dispatch(change("CLOSE_ACTION_SHEET", { actionSheetName }));
      dispatch(request("actionSheet/unmountAnimation", { actionSheetName }));
    },
    [actionSheetName],
  );

  const press = ({ onPress, preventCloseOnPress }: SheetAction) => {
    // Buttons can still be touched while the modal animates away; without this check a second tap
    // would run the action twice.
    if (!isVisible) return;
    // Closes first, so that whatever the action dispatches comes after the close.
    if (!preventCloseOnPress) closeSheet();
    onPress();
  };

  const dismiss = () => {
    closeSheet();
    onRequestClose?.();
  };

  // A sheet that can't be dismissed passes no close handler to the modal. The loading layer comes
  // last and so lies over the buttons.
  return (
    <PlioModal
      visible={isVisible}
      onRequestClose={nonDismissible ? undefined : dismiss}
      onModalHide={() => dispatch(change("CLOSE_ACTION_SHEET_ANIMATION_COMPLETED", { actionSheetName }))}
    >
      <PlioModalHeader customStyle={customHeaderStyle}>{children}</PlioModalHeader>
      {optionalContent ? <View style={styles.optionalContent}>{optionalContent}</View> : null}
      <ScrollView keyboardShouldPersistTaps="handled">
        {actions.map((action, index) => {
          const { title, colorType = "secondary", isSelected, disabled, icon } = action;
          const shared = { title, colorType, disabled, icon, onPress: () => press(action) };
          // Tests for undefined, because false also means a button that can be ticked.
          return isSelected === undefined ? (
            <PlioButton key={index} {...shared} type="stack" />
          ) : (
            <PlioButton key={index} {...shared} type="stackWithCheck" isSelected={isSelected} />
          );
        })}
      </ScrollView>
      {loading && (
        <View style={styles.loading}>
          <PlioActivityIndicator />
        </View>
      )}
    </PlioModal>
  );
};

const styles = StyleSheet.create({
  optionalContent: { width: "100%", borderBottomWidth: 1, borderBottomColor: theme.colors.subtleBorder },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.loadingOverlayBackground,
  },
});
