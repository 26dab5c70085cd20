/*
 * Builds the routes that a room's stack offers besides `VOICE_CHAT`. Some screens belong to the
 * room, others borrow their component from the root stack by name, and the room's own pop-ups are
 * appended from a map. Titles and transitions are set here even for borrowed screens.
 */
import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { screenFromBottom, screenFromRight, screenPopUp } from "@/componentsCore/header/screenOptions";
import { AudioSourcePopUp } from "@/flows/core/room/popUps/AudioSourcePopUp";
import { ConfirmChangeGamePopUp } from "@/flows/core/room/popUps/ConfirmChangeGamePopUp";
import { ConfirmRestartGamePopUp } from "@/flows/core/room/popUps/ConfirmRestartGamePopUp";
import { EndRoomPopUp } from "@/flows/core/room/popUps/EndRoomPopUp";
import { GamePlaytestingPopup } from "@/flows/core/room/popUps/GamePlaytestingPopup";
import { InviteDisabledPopUp } from "@/flows/core/room/popUps/InviteDisabledPopUp";
import { NewerPersistedGameEntryPopup } from "@/flows/core/room/popUps/NewerPersistedGameEntryPopup";
import { NotifyInvitedUserPopUp } from "@/flows/core/room/popUps/NotifyInvitedUserPopUp";
import { RoomChangeGameScreen } from "@/flows/core/room/screens/changeGame/RoomChangeGameScreen";
import { InviteFriendsToRoomScreen } from "@/flows/core/room/screens/inviting/InviteFriendsToRoomScreen";
import { InviteGroupToRoomScreen } from "@/flows/core/room/screens/inviting/InviteGroupToRoomScreen";
import type { RoomStackParams, RootStackParams } from "@/routes/routes";
import { staticTr, t } from "@/translation/tr";
import { getRootRoutes } from "./rootRoutes";

/**
 * With `VOICE_CHAT` excluded, neither the list nor the map below can name it.
 */
type RoomRouteName = Exclude<keyof RoomStackParams, "VOICE_CHAT">;

type RoomRoute = {
  name: RoomRouteName;
  options: StackNavigationOptions;
  getComponent: () => ComponentType;
};

/**
 * The lookup runs when the getter is called, not when the list is built. The name must be one that
 * `getRootRoutes` lists: `MSG` or a pop-up would pass the types but find nothing and throw. The
 * `false` affects only options, which are dropped here.
 */
const fromRootStack = (name: keyof RootStackParams) => () =>
  getRootRoutes(false)
    .find((route) => route.name === name)!
    .getComponent();

/**
 * `Partial` lets the map hold pop-ups alone, so the compiler does not report one that was
 * forgotten.
 */
const popUps: Partial<Record<RoomRouteName, () => ComponentType>> = {
  CONFIRM_CHANGE_GAME_POP_UP: () => ConfirmChangeGamePopUp,
  CONFIRM_RESTART_GAME_POP_UP: () => ConfirmRestartGamePopUp,
  NOTIFY_INVITED_USER_POP_UP: () => NotifyInvitedUserPopUp,
  INVITE_DISABLED_POP_UP: () => InviteDisabledPopUp,
  END_ROOM_POP_UP: () => EndRoomPopUp,
  AUDIO_SOURCE_POP_UP: () => AudioSourcePopUp,
  // The component ends in `Popup`, but what `isPopUpScreen` tests is the route's name, so the key
  // keeps the `_POP_UP` ending.
  GAME_PLAYTESTING_POP_UP: () => GamePlaytestingPopup,
  NEWER_PERSISTED_GAME_ENTRY_POP_UP: () => NewerPersistedGameEntryPopup,
};

/**
 * A borrowed screen may have another name here: `ROOM_GAME_SHARE` draws the component of
 * `GAME_SHARE`.
 */
export const getRoomRoutes = (): RoomRoute[] => [
  {
    name: "ROOM_GAMES",
    options: screenFromRight(staticTr(t("Choose Game"))),
    getComponent: () => RoomChangeGameScreen,
  },
  {
    name: "ROOM_GAME_SHARE",
    options: screenFromBottom(staticTr(t("Share"))),
    getComponent: fromRootStack("GAME_SHARE"),
  },
  { name: "QR_CODE", options: screenFromRight(""), getComponent: fromRootStack("QR_CODE") },
  {
    name: "INVITE_FRIENDS_TO_ROOM",
    options: screenFromBottom(staticTr(t("Invite to Room"))),
    getComponent: () => InviteFriendsToRoomScreen,
  },
  {
    name: "INVITE_GROUP_TO_ROOM",
    options: screenFromRight(""),
    getComponent: () => InviteGroupToRoomScreen,
  },
  { name: "PUBLIC_PROFILE", options: screenFromRight(""), getComponent: fromRootStack("PUBLIC_PROFILE") },
  { name: "GAMES_LIST", options: screenFromRight(""), getComponent: fromRootStack("GAMES_LIST") },
  ...(Object.keys(popUps) as RoomRouteName[]).map((name) => ({
    name,
    options: screenPopUp(),
    getComponent: popUps[name]!,
  })),
];
