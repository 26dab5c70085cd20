import { navigate } from "@/routes/navigationService";

/** Of somebody whom the game's page names. */
export const openProfile = (aboutUserId: number, allowFriendRequest: boolean) =>
  navigate("PUBLIC_PROFILE", {
    aboutUserId,
    requestSource: "REQUEST_GAME_DETAILS",
    groupId: null,
    popToTopAfterReportOrRemove: false,
    allowFriendRequest,
  });
