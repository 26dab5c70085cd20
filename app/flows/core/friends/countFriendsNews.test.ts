/*
 * Checks the sum over a mixed list of friends and one group.
 */
import { countFriendsNews } from "./countFriendsNews";

it("counts unread messages, and one for each new friend or request without any", () => {
  const friend = (unseenMsgsCount: number, changes = {}) =>
    ({ group: { unseenMsgsCount }, isNewFriend: false, friendshipStatus: "FRIEND", ...changes }) as never;
  const entries = [
    friend(3, { isNewFriend: true }),
    friend(0, { isNewFriend: true }),
    friend(0, { friendshipStatus: "REQUEST_RECEIVER" }),
    friend(0),
    { groupMsgs: { nodes: [] }, unseenMsgsCount: 4 } as never,
  ];
  // 3 + 1 + 1 + 0 + 4: the new friend with three unread messages adds only those three, not one
  // more for being new.
  expect(countFriendsNews(entries)).toBe(9);
});
