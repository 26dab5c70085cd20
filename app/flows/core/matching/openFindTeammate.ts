import { dynamicFlagsAtom } from "@/config/flags/dynamicFlags";
import { navigate } from "@/routes/navigationService";
import type { PopUpParams } from "@/routes/routes";
import { store } from "@/atoms/atomStore";

/** Opens the choice between the ways to find a teammate or, without gems, the choice of games. */
export const openFindTeammate = (params: PopUpParams["FIRST_TIME_MATCHING_POP_UP"]) => {
  const { gemsForMatching } = store.get(dynamicFlagsAtom);
  navigate(gemsForMatching ? "MATCHING_OPTIONS" : "MATCHING_CHOOSE_GAMES", {
    ...params,
    curationKey: "FIND_TEAMMATE",
  });
};
