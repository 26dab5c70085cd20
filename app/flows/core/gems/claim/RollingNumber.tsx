import { useAtomValue } from "jotai";
import Animated, { FadeInDown, FadeOutUp } from "react-native-reanimated";
import { PlioText, type PlioTextProps } from "@/components/PlioText";
import { localizeNumber } from "@/translation/numbers";
import { gemsClaimAnimationDurations, isClaimAnimatedAtom } from "./claimState";
import { easingOut } from "./easings";

const { exit } = gemsClaimAnimationDurations;
const fromBelow = FadeInDown.duration(exit).easing(easingOut);
const upwards = FadeOutUp.duration(exit).easing(easingOut);

/** A gem balance. The number rolls upwards when collected gems are added. */
export const RollingNumber = ({ value, ...text }: { value: number } & Omit<PlioTextProps, "children">) => {
  const isRolling = useAtomValue(isClaimAnimatedAtom);
  return (
    <Animated.View
      key={value}
      entering={isRolling ? fromBelow : undefined}
      exiting={isRolling ? upwards : undefined}
    >
      <PlioText {...text}>{localizeNumber(String(value))}</PlioText>
    </Animated.View>
  );
};
