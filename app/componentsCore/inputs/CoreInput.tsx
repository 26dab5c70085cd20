import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View, type TextInput } from "react-native";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { platform } from "@/platform/platform";
import { readOut } from "@/platform/screenReader";
import { PlioBaseInput, type PlioBaseInputProps } from "@/components/text/PlioBaseInput";
import { staticTr, t } from "@/translation/tr";

export type CoreInputProps = Omit<PlioBaseInputProps, "textAlign"> & {
  icon?: IconName;
  /** True gives the field a red border; a text is also shown below it. */
  error?: boolean | string | null;
  small?: boolean;
  disabled?: boolean;
  /** Adds a button at the right. */
  onSubmit?: () => void;
  submitDisabled?: boolean;
  submitInProgress?: boolean;
  /** The field keeps what is typed; `value` only follows it, and clears it when it becomes empty. */
  uncontrolled?: boolean;
  textAlign?: "left" | "center" | "right";
};

export const CoreInput = ({
  icon,
  error,
  small = false,
  disabled = false,
  onSubmit,
  submitDisabled = false,
  submitInProgress = false,
  uncontrolled = false,
  textAlign,
  value,
  onChangeText,
  onCharLimitExceeded,
  onFocus,
  onBlur,
  customStyle,
  ref,
  ...fieldProps
}: CoreInputProps) => {
  const [hasFocus, setHasFocus] = useState(false);
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current!, []);

  useEffect(() => {
    if (uncontrolled && value === "") field.current?.clear();
  }, [uncontrolled, value]);

  const errorText = typeof error === "string" ? error : "";
  useEffect(() => {
    if (errorText) readOut(errorText);
  }, [errorText]);

  const clear = () => {
    onChangeText?.("");
    onCharLimitExceeded?.(false);
  };

  // Keeps room for the clear button on both sides, so that a centred text does not move when it appears.
  const hasPlaces = textAlign === "center" && !icon;
  const borderColor = error ? palette.red : hasFocus ? palette.lightCyan : palette.transparent;
  const innerGap = <View style={small ? styles.innerGapSmall : styles.innerGap} />;
  const outerSpace = <View style={small ? styles.outerSpaceSmall : styles.outerSpace} />;

  return (
    <View style={[styles.container, small && styles.containerSmall]}>
      <View style={[styles.frame, small && styles.frameSmall, { borderColor }, disabled && styles.disabled]}>
        <GradientView
          gradient={palette.gradientGlass}
          style={[StyleSheet.absoluteFill, small && styles.glassSmall]}
        />
        {outerSpace}
        {icon && <CoreIcon icon={icon} color={error ? "red" : "white"} />}
        {hasPlaces && <View style={styles.iconPlace} />}
        {(icon || hasPlaces) && innerGap}
        <PlioBaseInput
          placeholderTextColor={palette.white50}
          keyboardAppearance="dark"
          {...fieldProps}
          ref={field}
          value={uncontrolled ? undefined : value}
          onChangeText={onChangeText}
          onCharLimitExceeded={onCharLimitExceeded}
          textAlign={textAlign}
          onFocus={(event) => {
            setHasFocus(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setHasFocus(false);
            onBlur?.(event);
          }}
          customStyle={[styles.field, small && styles.fieldSmall, { textAlign }, customStyle]}
        />
        {value ? (
          <>
            {innerGap}
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={staticTr(t("Clear"))}
              hitSlop={clearMargin}
              onPress={clear}
              {...staysInField}
              style={styles.clearButton}
            >
              <CoreIcon icon="clear" />
            </TouchableOpacity>
          </>
        ) : (
          hasPlaces && (
            <>
              {innerGap}
              <View style={styles.iconPlace} />
            </>
          )
        )}
        {outerSpace}
        {onSubmit && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={staticTr(t("Submit"))}
            onPress={onSubmit}
            disabled={submitDisabled || submitInProgress}
            style={[styles.submitButton, submitDisabled && styles.faded]}
            {...staysInField}
          >
            <GradientView gradient={palette.gradientPlio} style={StyleSheet.absoluteFill} />
            <CoreIcon icon={submitInProgress ? "loading" : "checkmark"} />
          </TouchableOpacity>
        )}
      </View>
      {errorText !== "" && (
        <View accessible role="alert" style={[styles.error, { alignSelf: sides[textAlign ?? "left"] }]}>
          <PlioText type="micro" color="red" align={textAlign}>
            {errorText}
          </PlioText>
        </View>
      )}
    </View>
  );
};

/** Keeps the focus in the field when its button is clicked. Phones do so anyway. */
const staysInField = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

const sides = { left: "flex-start", center: "center", right: "flex-end" } as const;

const BORDER = 1;
const clearMargin = { top: rel(12), right: rel(8), bottom: rel(12), left: rel(8) };
/** How far the touch area reaches above and below a small field. */
const fieldMargin = rel(10);
const fontSize = theme.text.helper.size;
/** iOS draws the font a little too low in text fields. */
const lift = platform.OS === "ios" ? fontSize / 10 : 0;

const styles = StyleSheet.create({
  // Fills the width that is left in a row, but does not grow in height.
  container: { width: "100%", flexShrink: 1, minHeight: rel(48) },
  containerSmall: { minHeight: rel(32) },
  frame: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: rel(48),
    borderRadius: rel(12),
    borderWidth: BORDER,
    overflow: "hidden",
  },
  // Not clipped, because the field's touch area is higher than the frame.
  frameSmall: { minHeight: rel(32), borderRadius: rel(8), overflow: "visible" },
  glassSmall: { borderRadius: rel(8) - BORDER },
  outerSpace: { width: rel(16) },
  outerSpaceSmall: { width: rel(4) },
  innerGap: { width: rel(8) },
  innerGapSmall: { width: rel(4) },
  iconPlace: { width: rel(24) },
  field: {
    flex: 1,
    // Without it a browser keeps a field as wide as twenty letters.
    minWidth: 0,
    minHeight: rel(48) - 2 * BORDER,
    padding: 0,
    color: palette.white,
    fontSize,
    lineHeight: 1.3 * fontSize,
    // The default on phones. A browser would otherwise lay the field below the gradient.
    position: "relative",
    top: -lift,
  },
  fieldSmall: {
    minHeight: rel(32) - 2 * BORDER + 2 * fieldMargin,
    marginVertical: -fieldMargin,
    top: -lift / 2,
  },
  clearButton: { opacity: 0.4 },
  submitButton: {
    alignSelf: "stretch",
    width: rel(64),
    alignItems: "center",
    justifyContent: "center",
  },
  faded: { opacity: 0.4 },
  disabled: { opacity: 0.4, pointerEvents: "none" },
  // Red is hard to read on the violet of most screens.
  error: {
    marginTop: rel(4),
    paddingVertical: rel(2),
    paddingHorizontal: rel(8),
    borderRadius: rel(8),
    backgroundColor: palette.nightfall80,
  },
});
