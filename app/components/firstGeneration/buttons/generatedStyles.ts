/*
 * Builds a table of button and title styles for each type, colour and state. A type supplies its
 * base look for a given colour, and the state is then laid over it. The table is filled when the
 * module loads, so it holds the theme's values of that moment.
 */
import type { TextStyle, ViewStyle } from "react-native";
import { theme } from "@/components/tokens/theme";

/**
 * The union types below are derived from these lists. A name added here also needs an entry in
 * `bases`, or the code will not compile.
 */
const types = ["CTA", "tag", "default", "icon", "helper", "stack"] as const;
const colorTypes = ["primary", "secondary", "danger"] as const;
const states = ["disabled", "chosen", "default"] as const;

export type CompositeButtonType = (typeof types)[number];
export type PlioButtonColorType = (typeof colorTypes)[number];
export type PlioButtonState = (typeof states)[number];

/**
 * Both parts change with the state, so they are looked up together.
 */
type ButtonStyles = { button: ViewStyle; buttonText: TextStyle };

const { colors, values, text } = theme;

const fullWidth = { width: "100%", maxWidth: "100%", marginHorizontal: 0, marginVertical: 10 } as const;

/** Sizes are in points, not in design units. */
const bases: Record<CompositeButtonType, (color: string) => { button: ViewStyle; textColor: string }> = {
  default: (color) => ({
    button: {
      ...fullWidth,
      backgroundColor: colors.transparent,
      padding: 10,
      borderRadius: values.standardRadius,
      borderWidth: 2,
      borderColor: color,
    },
    textColor: color,
  }),
  // Filled from the start, so choosing it changes nothing visible.
  CTA: (color) => ({
    button: {
      ...fullWidth,
      backgroundColor: color,
      paddingVertical: 10,
      paddingHorizontal: 30,
      borderRadius: values.standardRadius,
      borderWidth: 2,
      borderColor: color,
    },
    textColor: colors.textLight,
  }),
  // Ignores the colour, which shows only once the tag is chosen.
  tag: () => ({
    button: {
      backgroundColor: colors.light,
      paddingVertical: 2,
      paddingHorizontal: 10,
      borderRadius: values.subtleRadius,
      borderWidth: 2,
      borderColor: colors.clearBorder,
      margin: 2,
    },
    textColor: colors.textDark,
  }),
  helper: (color) => ({
    button: { backgroundColor: colors.transparent, paddingVertical: 5, paddingHorizontal: 0 },
    textColor: color,
  }),
  stack: (color) => ({
    button: {
      backgroundColor: colors.transparent,
      paddingVertical: 20,
      paddingHorizontal: 0,
      borderBottomWidth: 1,
      borderBottomColor: colors.subtleBorder,
      margin: 0,
      width: "100%",
    },
    textColor: color,
  }),
  // The transparent border takes up its width from the start, so the button does not grow when
  // choosing colours it.
  icon: (color) => ({
    button: {
      backgroundColor: colors.transparent,
      padding: 0,
      borderWidth: 2,
      borderColor: colors.transparent,
      borderRadius: values.standardRadius,
      margin: 0,
    },
    textColor: color,
  }),
};

const stylesOf = (
  type: CompositeButtonType,
  colorType: PlioButtonColorType,
  state: PlioButtonState,
): ButtonStyles => {
  const color = colors[colorType];
  // The base is made anew for each combination, and the states below copy it rather than change
  // it.
  const { button, textColor } = bases[type](color);
  const titled = (shownColor: string): TextStyle => ({
    fontFamily: text.body.font,
    fontSize: text.body.size,
    textAlign: "center",
    color: shownColor,
  });
  if (state === "chosen")
    return {
      // Some types colour their lower border alone, which would win over `borderColor`.
      button: { ...button, opacity: 1, backgroundColor: color, borderColor: color, borderBottomColor: color },
      buttonText: titled(colors.textLight),
    };
  // The opacity fades the whole button with its title. A stack title also loses its colour: a
  // disabled danger row is dark, not red-toned by `danger`.
  if (state === "disabled")
    return {
      button: { ...button, opacity: 0.4 },
      buttonText: titled(type === "stack" ? colors.textDark : textColor),
    };
  return { button: { ...button, opacity: 1 }, buttonText: titled(textColor) };
};

/**
 * `Object.fromEntries` forgets which keys it got, hence the cast. It holds only if `keys` names
 * each member of `Key`, as the lists above do. Nested three deep, it gives 6 × 3 × 3 = 54 entries.
 */
const recordOf = <Key extends string, Value>(keys: readonly Key[], valueOf: (key: Key) => Value) =>
  Object.fromEntries(keys.map((key) => [key, valueOf(key)])) as Record<Key, Value>;

/** All combinations are made once, so that drawing a button only looks its styles up. */
export const generatedStyles = recordOf(types, (type) =>
  recordOf(colorTypes, (colorType) => recordOf(states, (state) => stylesOf(type, colorType, state))),
);
