import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import type { InterestCategory } from "@/referenceData/enums.generated";
import { interestCategoryColors } from "./interestCategories";

type ProfileInterestListItemProps = {
  text: string;
  category: InterestCategory;
  onPress: () => void;
  disabled?: boolean;
  /** For one to choose: until it is chosen, only its edge has the colour of the category. */
  outline?: boolean;
};

export const ProfileInterestListItem = ({
  text,
  category,
  onPress,
  disabled,
  outline,
}: ProfileInterestListItemProps) => {
  const color = interestCategoryColors[category];
  return (
    <TouchableOpacity
      accessibilityRole={outline === undefined ? "button" : "checkbox"}
      aria-checked={outline === undefined ? undefined : !outline}
      disabled={disabled}
      onPress={onPress}
      hitSlop={touchMargin}
      style={[styles.chip, outline ? { borderColor: color } : { backgroundColor: color }]}
    >
      <PlioText
        type="microBold"
        colorType="dark"
        numberOfLines={1}
        customStyle={outline ? { color } : undefined}
      >
        {text}
      </PlioText>
    </TouchableOpacity>
  );
};

/**
 * Half the gap to the neighbours before it. Those after it lie above it and take their own half: beyond that, touches
 * reach it only where nobody stands.
 */
const touchMargin = { top: rel(4), left: rel(4), bottom: rel(16), right: rel(16) };

const styles = StyleSheet.create({
  chip: {
    height: rel(26),
    maxWidth: "100%",
    justifyContent: "center",
    paddingHorizontal: rel(8),
    borderRadius: rel(8),
    borderWidth: 1,
    borderColor: palette.transparent,
  },
});
