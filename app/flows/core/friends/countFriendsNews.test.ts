import { countFriendsNews } from "./countFriendsNews";

it("counts unread messages, and each friend who is news without any", () => {
  const friend = (unseenMsgsCount: number, changes = {}) =>
    ({ group: { unseenMsgsCount }, isNewFriend: false, friendshipStatus: "FRIENDS", ...changes }) as never;
  const friends = [
    friend(3, { isNewFriend: true }),
    friend(0, { isNewFriend: true }),
    friend(0, { friendshipStatus: "REQUEST_RECEIVER" }),
    friend(0),
  ];
  expect(countFriendsNews({ friends, groups: [{ unseenMsgsCount: 4 }] })).toBe(9);
});
