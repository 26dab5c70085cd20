import { navigate } from "@/routes/navigationService";
import type { TabName } from "@/routes/routes";
import type { QuestRecord } from "./useQuestsQuery";

/** The screen on which a quest's card was pressed, as it is called in user journeys. */
export type QuestPlace = "GemCenter" | "PrivateProfile";

const openTab = (screen: TabName, params?: object) => navigate("CORE", { screen, ...(params && { params }) });

/** Opens the screen on which the user can do the quest. */
export const startQuest = ({ type, gameId }: QuestRecord["cta"], view: QuestPlace) => {
  switch (type) {
    case "OPEN_FRIENDS":
      return openTab("FRIENDS_TAB");
    case "OPEN_ADD_FRIEND":
      openTab("FRIENDS_TAB");
      return navigate("ADD_FRIEND", { source: "QUEST_CARD" });
    case "OPEN_GAME_DETAILS":
      if (gameId !== null)
        navigate("GAME_DETAILS", { userJourney: [{ view, action: { type: "tapQuestGo" } }], gameId });
      return;
    case "OPEN_HOME":
      return openTab("GAMES_TAB", {});
    case "OPEN_PRIVATE_PROFILE":
      return openTab("SETTINGS_TAB");
    case "OPEN_ROOMS_ALL":
      return openTab("ROOMS_TAB", { tab: "all" });
    case "OPEN_ROOMS_JOINED":
      return openTab("ROOMS_TAB", { tab: "joined" });
    case "OPEN_ROOMS_MISSED":
      return openTab("ROOMS_TAB", { tab: "missed" });
    case "OPEN_SETTINGS":
      return navigate("SETTINGS", {});
    case "OPEN_AVATAR_EDITOR":
      return navigate("AVATAR", {});
  }
};
