import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { navigate } from "@/routes/navigationService";
import { abbreviateNumber } from "@/translation/abbreviateNumber";

/** How many gems the user has. */
export const GemsBalance = () => {
  const { gems } = useGemsAndPurchasesQuery({});
  const hasQuests = Boolean(useDynamicFlags().dynamicFlags.questsBackend);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => navigate(hasQuests ? "GEM_CENTER" : "INSUFFICIENT_GEMS_POP_UP", {})}
      style={styles.pill}
    >
      <CoreIcon icon="gem" size={rel(16)} />
      <PlioText type="helperBold" color="white">
        {abbreviateNumber(gems)}
      </PlioText>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(4),
    height: rel(32),
    paddingHorizontal: rel(10),
    borderRadius: rel(16),
    backgroundColor: palette.nightfall,
  },
});
