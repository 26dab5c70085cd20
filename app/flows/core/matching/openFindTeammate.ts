import { dynamicFlagsAtom } from "@/config/flags/dynamicFlags";
import { navigate } from "@/routes/navigationService";
import type { PopUpParams } from "@/routes/routes";
import { store } from "@/atoms/atomStore";

/** Where a user chooses how to find a teammate, or at once for which games. */
export const openFindTeammate = (params: PopUpParams["FIRST_TIME_MATCHING_POP_UP"]) => {
  const { gemsForMatching } = store.get(dynamicFlagsAtom);
  navigate(gemsForMatching ? "MATCHING_OPTIONS" : "MATCHING_CHOOSE_GAMES", {
    ...params,
    curationKey: "FIND_TEAMMATE",
  });
};
