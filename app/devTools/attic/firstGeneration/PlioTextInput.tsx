/*
 * Gives the base input a plain field style, underlined unless `showBorder` is false.
 */
import { StyleSheet } from "react-native";
import { theme } from "@/components/tokens/theme";
import { PlioBaseInput, type PlioBaseInputProps } from "@/components/text/PlioBaseInput";
import { hp } from "@/utils/screenPercentages";

type PlioTextInputProps = PlioBaseInputProps & { showBorder?: boolean };

/**
 * Callers can replace the placeholder colour, because `inputProps` is spread after it, and
 * `customStyle` comes last so that it wins over the styles here.
 */
export const PlioTextInput = ({ showBorder = true, customStyle, ...inputProps }: PlioTextInputProps) => (
  <PlioBaseInput
    placeholderTextColor={theme.colors.textLightGrey}
    {...inputProps}
    customStyle={[styles.field, showBorder && styles.underlined, customStyle]}
  />
);

const styles = StyleSheet.create({
  field: { flexGrow: 1, margin: 0, padding: 0, backgroundColor: theme.colors.light },
  underlined: {
    height: hp(7),
    borderBottomWidth: 2,
    borderStyle: "solid",
    borderBottomColor: theme.colors.inputUnderline,
  },
});
