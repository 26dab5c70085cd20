/** The `source` sent with a room started from the "Start a Room" card, by the place where the card was opened. */
export const createRoomSources = {
  STORIES_CTA: { friends: "CREATE_ROOM_STORIES_FRIEND", solo: "CREATE_ROOM_STORIES_SOLO" },
  NAV_BAR: { friends: "CREATE_ROOM_CORE_NAV_FRIEND", solo: "CREATE_ROOM_CORE_NAV_SOLO" },
  GAME: { friends: "CREATE_ROOM_GAME_CARD_FRIEND", solo: "CREATE_ROOM_GAME_CARD_SOLO" },
  ROOMS: { friends: "CREATE_ROOM_ROOMS_TAB_FRIEND", solo: "CREATE_ROOM_ROOMS_TAB_SOLO" },
  GAME_LIST: { friends: "CREATE_ROOM_GAME_LIST_FRIEND", solo: "CREATE_ROOM_GAME_LIST_SOLO" },
} as const;

export type CreateRoomPlace = keyof typeof createRoomSources;
