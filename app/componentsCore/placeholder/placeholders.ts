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
  NEW_CHAT: { picture: "artHelloMsg", line: msg("Here you will pick who to write to.") },
  COMMENTS: { picture: "artHelloMsg", line: msg("Here you will read what others say about this game.") },
  COMMENT_ACTIONS: {
    hasNoHeader: true,
    picture: "artHelloMsg",
    line: msg("Here you will choose what to do with a comment."),
  },
  GAME_DETAILS: { picture: "artPopupImagesTrophy", line: msg("Here you will learn all about this game.") },
  FRIEND_REQUEST: {
    picture: "artPopupImagesInviteYourFriends",
    line: msg("Here you will say hello along with your friend request."),
  },
  GAMES_LIST: { picture: "artPopupImagesTrophy", line: msg("Here you will search all games.") },
  ROOM_GAME_SHARE: {
    picture: "artPopupImagesInviteYourFriends",
    line: msg("Here you will share this game with your friends."),
  },
  MSG: { hasNoHeader: true, picture: "artHelloMsg", line: msg("Here you will chat with your friends.") },
} satisfies Partial<Record<RouteName, Placeholder>>;

export type PlaceholderName = keyof typeof placeholders;
