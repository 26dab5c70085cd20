import type { FriendRequestSource } from "@/routes/routes";

/** `reason`: why the server suggests somebody. */
export const getFriendRequestSourceFromSuggestionReason = (
  reason: string | null | undefined,
): FriendRequestSource =>
  reason === "FRIEND_OF_FRIEND" ? "REQUEST_SUGGESTION_MUTUAL_FRIEND" : "REQUEST_SUGGESTION_ROOM";
