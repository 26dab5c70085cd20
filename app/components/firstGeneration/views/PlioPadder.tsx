import { View, type StyleProp, type ViewStyle } from "react-native";
import { hp, wp } from "@/utils/screenPercentages";

type PlioPadderProps = {
  /** In percent of the screen's long side. */
  height?: number;
  /** In percent of the screen's short side. */
  width?: number;
  customStyle?: StyleProp<ViewStyle>;
};

export const PlioPadder = ({ height = 2, width = 0, customStyle }: PlioPadderProps) => (
  <View style={[{ paddingVertical: hp(height / 2), paddingHorizontal: wp(width / 2) }, customStyle]} />
);
