import { dynamicFlagsAtom } from "@/config/flags/dynamicFlags";
import { navigate } from "@/navigation/navigationService";
import type { PopUpParams } from "@/navigation/routes";
import { store } from "@/store/atomStore";

/** Where a user chooses how to find a teammate, or at once for which games. */
export const openFindTeammate = (params: PopUpParams["FIRST_TIME_MATCHING_POP_UP"]) => {
  const { gemsForMatching } = store.get(dynamicFlagsAtom);
  navigate(gemsForMatching ? "MATCHING_OPTIONS" : "MATCHING_CHOOSE_GAMES", {
    ...params,
    curationKey: "FIND_TEAMMATE",
  });
};
