/** The sections of a room's details: the user, people who were there, and people who were invited but did not come. */
import type { RoomHistoryFragment } from "@/graphql/documents.generated";
import { skipTr, staticTr, t } from "@/translation/tr";
import { formatUsernamesString } from "../formatUsernamesString";

type Stay = RoomHistoryFragment["users"]["nodes"][number];
export type Invited = { users: Stay[]; groups: RoomHistoryFragment["groups"]["nodes"] };
export type RoomRow = Stay | Invited;
export type RoomSection = { key: "you" | "roommates" | "invited"; data: RoomRow[] };

/**
 * Tells the two kinds of row apart by the `groups` key alone, so a Stay must not gain a field of
 * that name.
 */
export const isInvitedRow = (row: RoomRow): row is Invited => "groups" in row;

/**
 * The roommates section is present even when it has no rows, while the other two appear only when
 * they have something to show. All invited people and groups share a single row, so the invited
 * section never has more than one.
 */
export const getRoomSections = (
  { endedAt, users, groups }: RoomHistoryFragment,
  ownId: number | null,
): RoomSection[] => {
  const own = users.nodes.find(({ userId }) => userId === ownId);
  const others = users.nodes.filter(({ userId }) => userId !== ownId);
  const invited = others.filter(({ status }) => status === "INVITED");
  // A user who is invited to an open room has not missed it yet.
  const hasOwn = own && (endedAt || own.status !== "INVITED");
  const hasInvited = invited.length + groups.nodes.length > 0;
  return [
    ...(hasOwn ? [{ key: "you" as const, data: [own] }] : []),
    { key: "roommates", data: others.filter(({ status }) => status !== "INVITED") },
    ...(hasInvited ? [{ key: "invited" as const, data: [{ users: invited, groups: groups.nodes }] }] : []),
  ];
};

const isName = (name: string | null | undefined) => Boolean(name);

/**
 * Missing and empty names are dropped before joining, and a part without names is left out
 * together with its sentence. Users "User 3" and "User 4" with the group "Chess" give "User 3 and
 * User 4 invited, but didn't join. Group(s) Chess invited".
 */
export const describeInvited = ({ users, groups }: Invited): string => {
  const usernamesString = formatUsernamesString(
    users.map(({ user }) => user?.userProfileEditable?.displayName ?? "").filter(isName),
  );
  const groupsString = formatUsernamesString(groups.map(({ name }) => name ?? "").filter(isName));
  const parts = [
    usernamesString && staticTr(t("{usernamesString} invited, but didn't join", { usernamesString })),
    groupsString && staticTr(t("Group(s) {groupsString} invited", { groupsString })),
  ];
  return skipTr(parts.filter(isName).join(". "));
};
