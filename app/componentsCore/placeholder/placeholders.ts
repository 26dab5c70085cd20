/** What the screens that are still to come will be for. A route leaves this table when its screen is there. */
import type { NativeAssetName } from "@/components/images/nativeAssets";
import { msg } from "@/translation/tr";
import type { RouteName } from "@/routes/routes";

export type Placeholder = {
  picture: NativeAssetName;
  line: string;
  /** The screen brings its own way back. */
  hasNoHeader?: boolean;
};

export const placeholders = {
  CREATE_GROUP: {
    picture: "artPopupImagesInviteYourFriends",
    line: msg("Here you will bring your friends together in a group."),
  },
  NEW_CHAT: { picture: "artHelloMsg", line: msg("Here you will pick who to write to.") },
  COMMENTS: { picture: "artHelloMsg", line: msg("Here you will read what others say about this game.") },
  COMMENT_ACTIONS: {
    hasNoHeader: true,
    picture: "artHelloMsg",
    line: msg("Here you will choose what to do with a comment."),
  },
  GAME_DETAILS: { picture: "artPopupImagesTrophy", line: msg("Here you will learn all about this game.") },
  EMOJI_PICKER: {
    hasNoHeader: true,
    picture: "artPopupImagesPlio",
    line: msg("Here you will pick the emoji of your group."),
  },
  CREATE_RATING: { picture: "artSadUsers", line: msg("Here you will tell us what we can do better.") },
  FRIEND_REQUEST: {
    picture: "artPopupImagesInviteYourFriends",
    line: msg("Here you will say hello along with your friend request."),
  },
  ADD_GROUPMATE: {
    picture: "artPopupImagesInviteYourFriends",
    line: msg("Here you will add people to your group."),
  },
  DELETE_ACCOUNT: {
    hasNoHeader: true,
    picture: "artSadUsers",
    line: msg("Here you will be able to delete your account."),
  },
  SETTINGS: { picture: "artUpdateSettingsCog", line: msg("Here you will make the app your own.") },
  CHANGE_DISPLAY_NAME: {
    picture: "artEmptyProfile",
    line: msg("Here you will choose the name that others see."),
  },
  ACCOUNT_AND_PRIVACY: {
    picture: "artUpdateSettingsCog",
    line: msg("Here you will look after your account and your data."),
  },
  CHOOSE_NOTIFICATION_SETTINGS: {
    picture: "artHelloMsg",
    line: msg("Here you will choose what we may tell you about."),
  },
  CHANGE_LANGUAGES: { picture: "artHelloMsg", line: msg("Here you will choose the languages you speak.") },
  CHOOSE_LANGUAGE: { picture: "artHelloMsg", line: msg("Here you will pick a language.") },
  CHOOSE_INTERESTS: {
    picture: "artPopupImagesEnojoyingPlio",
    line: msg("Here you will say what you are into."),
  },
  REQUEST_INTEREST_CHOOSE_CATEGORY: {
    hasNoHeader: true,
    picture: "artPopupImagesEnojoyingPlio",
    line: msg("Here you will say where your interest belongs."),
  },
  EDIT_ABOUT_ME: {
    hasNoHeader: true,
    picture: "artEmptyProfile",
    line: msg("Here you will write a few words about yourself."),
  },
  CHANGE_COUNTRY: { picture: "artEmptyProfile", line: msg("Here you will choose your country.") },
  GAMES_LIST: { picture: "artPopupImagesTrophy", line: msg("Here you will search all games.") },
  ROOM_GAME_SHARE: {
    picture: "artPopupImagesInviteYourFriends",
    line: msg("Here you will share this game with your friends."),
  },
  MSG: { hasNoHeader: true, picture: "artHelloMsg", line: msg("Here you will chat with your friends.") },
} satisfies Partial<Record<RouteName, Placeholder>>;

export type PlaceholderName = keyof typeof placeholders;
