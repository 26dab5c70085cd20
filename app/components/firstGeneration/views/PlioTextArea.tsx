/*
 * Turns `PlioBaseInput` into a bordered field for several lines, with other border and background
 * colours while `showWarning` is set. The order of the props matters: callers can override
 * `multiline` and `textAlignVertical`, which stand before the spread, but not the placeholder
 * colour after it.
 */
import { StyleSheet } from "react-native";
import { theme } from "@/components/tokens/theme";
import { PlioBaseInput, type PlioBaseInputProps } from "@/components/text/PlioBaseInput";
import { hp, wp } from "@/utils/screenPercentages";

type PlioTextAreaProps = PlioBaseInputProps & {
  showWarning?: boolean;
};

export const PlioTextArea = ({ showWarning = false, customStyle, ...inputProps }: PlioTextAreaProps) => (
  <PlioBaseInput
    multiline
    textAlignVertical="top"
    {...inputProps}
    placeholderTextColor={theme.colors.inputBoxPlaceholderColor}
    customStyle={[styles.area, showWarning && styles.warning, customStyle]}
  />
);

/**
 * `warning` must come after `area` in the style list, since both set `borderColor`.
 */
const styles = StyleSheet.create({
  area: {
    flex: 1,
    paddingVertical: hp(3),
    paddingHorizontal: wp(5),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: theme.colors.inputBox,
  },
  warning: {
    borderColor: theme.colors.inputBoxRequiredBorderColor,
    backgroundColor: theme.colors.inputBoxRequiredBackgroundColor,
  },
});
