import { useAtomValue } from "jotai";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { headerHeight, headerHeightLandscape } from "@/components/tokens/headerSizes";
import { platform } from "@/platform/platform";
import { hp } from "@/utils/screenPercentages";

/** In landscape, the people in the room are shown beside the list. */
export const inviteListHeaderWidthLandscape = hp(platform.OS === "android" ? 50 : 46);

export const useInviteListTop = () =>
  useAtomValue(orientationAnyLandscapeAtom) ? headerHeightLandscape : headerHeight;
