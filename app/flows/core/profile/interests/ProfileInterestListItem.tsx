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
  /** Only its edge has the colour of the category. */
  outline?: boolean;
};

export const ProfileInterestListItem = ({
  text,
  category,
  onPress,
  disabled,
  outline = false,
}: ProfileInterestListItemProps) => {
  const color = interestCategoryColors[category];
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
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
