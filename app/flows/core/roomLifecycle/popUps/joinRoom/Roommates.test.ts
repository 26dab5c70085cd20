import type { RoomHistoryUserFragment } from "@/graphql/documents.generated";
import { describeRoommates } from "./Roommates";

const person = (id: number, displayName: string): RoomHistoryUserFragment => ({
  __typename: "User",
  id,
  userProfileEditable: { __typename: "UserProfileEditable", userId: id, displayName, avatar: null },
});
const [ada, ben, cem] = [person(2, "Ada"), person(3, "Ben"), person(4, "Cem")];

it.each([
  [[ada], ada, ["Ada is alone in the room!", "Be the first to join ✊"]],
  [[ben], ada, ["Ben is alone in the room!", "Ada is no longer here."]],
  [[ben], null, ["Ben is alone in the room!"]],
  [[ben, ada, cem], ada, ["Ada is in the room with Ben, Cem"]],
  [[ben, cem], ada, ["Ben, Cem are in the room. Ada is no longer here."]],
  [[ben, cem], null, ["Ben, Cem are in the room."]],
])("says who is in a room, and whether the inviter is (%#)", (users, inviter, lines) => {
  expect(describeRoommates({ users, inviter })).toEqual(lines);
});
