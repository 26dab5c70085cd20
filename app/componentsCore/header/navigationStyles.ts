import { StyleSheet } from "react-native";
import { textStyles } from "@/components/tokens/textStyles";
import { theme } from "@/components/tokens/theme";
import { rel } from "@/components/tokens/sizes";
import { BOTTOM_TABS_HEIGHT } from "@/components/tokens/headerSizes";

const { font, size } = textStyles.micro;

export const navigationStyles = StyleSheet.create({
  tabBar: {
    paddingHorizontal: rel(8),
    backgroundColor: theme.colors.bottomBar,
    borderTopWidth: 0,
  },
  tabIcon: { flex: 1, width: "100%" },
  tabLabel: {
    fontFamily: font,
    fontSize: size,
    lineHeight: size,
    margin: 0,
    top: -BOTTOM_TABS_HEIGHT / 10,
  },
});
