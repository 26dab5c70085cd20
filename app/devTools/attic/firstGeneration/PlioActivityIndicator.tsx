/*
 * Shows a large spinner in the theme's colour, with optional padding around it that is zero by
 * default.
 */
import { ActivityIndicator, View } from "react-native";
import { theme } from "@/components/tokens/theme";

type PlioActivityIndicatorProps = { paddingVertical?: number; paddingHorizontal?: number };

export const PlioActivityIndicator = ({
  paddingVertical = 0,
  paddingHorizontal = 0,
}: PlioActivityIndicatorProps) => (
  <View style={{ paddingVertical, paddingHorizontal }}>
    <ActivityIndicator size="large" color={theme.colors.activityIndicator} />
  </View>
);
