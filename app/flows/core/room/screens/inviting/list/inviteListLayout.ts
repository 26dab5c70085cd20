import { useAtomValue } from "jotai";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { headerHeight, headerHeightLandscape } from "@/components/tokens/headerSizes";
import { platform } from "@/platform/platform";
import { hp } from "@/utils/screenPercentages";

/** The room's people stand beside the list there. */
export const inviteListHeaderWidthLandscape = hp(platform.OS === "android" ? 50 : 46);

export const useInviteListTop = () =>
  useAtomValue(orientationAnyLandscapeAtom) ? headerHeightLandscape : headerHeight;
