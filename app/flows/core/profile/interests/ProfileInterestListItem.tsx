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
  /** For an interest that is not chosen yet: only its edge has the colour of the category. */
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
 * Towards the items before it, this is half the gap. The items after it are drawn above it and get the touches in
 * their own half, so the wider margin there only adds empty space.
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
