import { navigate } from "@/routes/navigationService";

/** Opens the profile of a maker or player from a game's page. */
export const openProfile = (aboutUserId: number, allowFriendRequest: boolean) =>
  navigate("PUBLIC_PROFILE", {
    aboutUserId,
    requestSource: "REQUEST_GAME_DETAILS",
    groupId: null,
    popToTopAfterReportOrRemove: false,
    allowFriendRequest,
  });
