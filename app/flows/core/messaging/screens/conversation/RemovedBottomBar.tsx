import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { staticTr, t } from "@/translation/tr";

/** Takes the place of the composer: a user who was removed from a group can still read it. */
export const RemovedBottomBar = () => {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: bottom + rel(24) }]}>
      <PlioText type="helper" color="veryLightGrey" align="center">
        {staticTr(t("You are no longer a part of this group"))}
      </PlioText>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { paddingTop: rel(24), paddingHorizontal: rel(40), backgroundColor: palette.nightfall },
});
