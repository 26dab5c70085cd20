/*
 * Draws a button that is nothing but its picture, which fades while it is disabled.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { ButtonImage } from "./ButtonImage";
import { PlioBaseButton, type TitledButtonProps } from "./PlioBaseButton";

export type PlioIconOnlyButtonProps = TitledButtonProps & { iconButtonStyle?: StyleProp<ViewStyle> };

/**
 * The title and its style are accepted but taken out here, as nothing shows them.
 */
export const PlioIconOnlyButton = ({
  title: _title,
  customTextStyle: _customTextStyle,
  icon,
  iconUri,
  iconButtonStyle,
  ...buttonProps
}: PlioIconOnlyButtonProps) => (
  <PlioBaseButton {...buttonProps} style={iconButtonStyle} disabledStyleOverride={styles.disabled}>
    <ButtonImage icon={icon} iconUri={iconUri} style={styles.icon} />
  </PlioBaseButton>
);

/**
 * The picture fills the button, so `iconButtonStyle` decides its size.
 */
const styles = StyleSheet.create({
  disabled: { opacity: 0.3 },
  icon: { width: "100%", height: "100%" },
});
