import type { ReactNode } from "react";
import { View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";

type TabIconProps = { icon: IconName; focused: boolean; badge?: ReactNode };

export const TabIcon = ({ icon, focused, badge }: TabIconProps) => (
  <View>
    <CoreIcon icon={icon} color={focused ? "white" : "amethystSmoke"} />
    {badge}
  </View>
);
