import { createContext, useContext, useMemo, type ReactNode } from "react";
import type { StyleProp, TextProps, TextStyle } from "react-native";
import { AnimatedEllipsis } from "./text/AnimatedEllipsis";
import { PlatformText } from "./text/PlatformText";
import { textColorRoles, textTypes, type PlioTextType, type TextColorRole } from "./text/textTypes";
import { solidColor, type PaletteColor } from "./tokens/palette";

export type { PlioTextType };

/** Multiplies font sizes. A container that scales its content down sets it, so that the text stays readable. */
export const TextScaleContext = createContext(1);

export type PlioTextProps = Pick<TextProps, "adjustsFontSizeToFit" | "onPress" | "onTextLayout"> & {
  type?: PlioTextType;
  colorType?: TextColorRole;
  /** Wins over `colorType`. */
  color?: PaletteColor;
  children?: ReactNode;
  align?: TextStyle["textAlign"];
  transform?: TextStyle["textTransform"];
  numberOfLines?: number;
  hasAnimatingEllipsis?: boolean;
  customStyle?: StyleProp<TextStyle>;
};

const defaultRole = (type: PlioTextType): TextColorRole =>
  type === "alert" || type === "alertBold" ? "light" : "dark";

export const PlioText = ({
  type = "body",
  colorType,
  color,
  children,
  align = "left",
  transform,
  numberOfLines,
  hasAnimatingEllipsis = false,
  customStyle,
  ...textProps
}: PlioTextProps) => {
  const scale = useContext(TextScaleContext) || 1;
  const sizeStyle = useMemo(() => {
    const style = textTypes[type];
    if (scale === 1) return style;
    return { ...style, fontSize: style.fontSize * scale, lineHeight: style.lineHeight * scale };
  }, [scale, type]);
  const colorStyle = useMemo(
    () => (color ? { color: solidColor(color) } : textColorRoles[colorType ?? defaultRole(type)]),
    [color, colorType, type],
  );

  if (!children && typeof children !== "number") return null;
  return (
    <PlatformText
      {...textProps}
      numberOfLines={numberOfLines || undefined}
      ellipsizeMode="tail"
      textBreakStrategy={align === "center" ? "balanced" : "highQuality"}
      style={[sizeStyle, colorStyle, { textAlign: align, textTransform: transform }, customStyle]}
    >
      {children}
      {hasAnimatingEllipsis && <AnimatedEllipsis />}
    </PlatformText>
  );
};
