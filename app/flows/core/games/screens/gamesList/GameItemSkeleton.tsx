/*
 * A placeholder in the shared gameItemFrame, with its border made transparent and its inside
 * filled.
 */
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { gameItemFrame } from "../../cards/cardSizes";

export const GameItemSkeleton = () => <View style={[gameItemFrame, styles.fill]} />;

const styles = StyleSheet.create({
  fill: { borderColor: palette.transparent, backgroundColor: palette.black25 },
});
