/**
 * Queries for a single record that a list has brought already are answered from the cache, without a request: so a
 * game page, a conversation or a profile shows at once.
 */
import type { FieldFunctionOptions, FieldReadFunction, Reference, TypePolicies } from "@apollo/client/cache";
import { useFriendQuery } from "../queries/useFriendQuery";
import { useFriendsAndGroupsQuery } from "../queries/useFriendsAndGroupsQuery";

type Args = Record<string, any>;
type Target = Reference | Reference[] | Record<string, unknown>;
type Tools = {
  toRecord: (typename: string, keys: Record<string, unknown>) => Reference | undefined;
  readField: FieldFunctionOptions["readField"];
};

/**
 * Reads a field from the record that `findTarget` names. If it names none, the server's own answer counts; if the
 * cache lacks the record, the server is asked.
 */
export const readPolicy =
  (
    findTarget: (args: Args, tools: Tools) => Target | undefined,
    wrap: (target: Target) => unknown = (target) => target,
  ): FieldReadFunction =>
  (stored, { args, toReference, canRead, readField }) => {
    const target = findTarget(args ?? {}, {
      toRecord: (__typename, keys) => toReference({ __typename, ...keys }),
      readField,
    });
    if (!target) return stored;
    const isReadable = Array.isArray(target) ? target.every((record) => canRead(record)) : canRead(target);
    return isReadable ? wrap(target) : undefined;
  };

const recordById = (typename: string, argument = "id") =>
  readPolicy((args, { toRecord }) => args[argument] && toRecord(typename, { id: args[argument] }));

const findFriendId = ({ groupId, aboutUserId }: Args) => {
  const { friends } = useFriendsAndGroupsQuery.read({});
  const friend =
    (groupId && friends.find((each) => each.groupId === groupId)) ||
    (aboutUserId && friends.find((each) => each.id === aboutUserId));
  return friend ? friend.id : undefined;
};

const findRoomId = ({ pRoomId, pFriendId }: Args) =>
  pRoomId || (pFriendId && useFriendQuery.read({ id: pFriendId }).friend?.joinableRoom?.id);

const readJoinableRoom = readPolicy((args, { toRecord }) => {
  const id = findRoomId(args);
  return id
    ? { __typename: "CurrentUserJoinableRoomRecord", room: toRecord("Room", { id }), err: null }
    : undefined;
});

export const typePoliciesManual: TypePolicies = {
  UserUserFriend: { keyFields: ["aboutUserId"] },
  User: {
    fields: {
      userProfileEditable: readPolicy((_args, { toRecord, readField }) => {
        const userId = readField("id");
        return userId ? toRecord("UserProfileEditable", { userId }) : undefined;
      }),
    },
  },
  Query: {
    fields: {
      currentUserRoomDetails: recordById("Room", "pRoomId"),
      groupById: recordById("Group"),
      gameById: recordById("Game"),
      gameCommentById: recordById("GameComment"),
      gameVersionByGameIdAndGameVersionId: readPolicy(({ gameId, gameVersionId }, { toRecord }) =>
        gameId && gameVersionId ? toRecord("GameVersion", { gameId, gameVersionId }) : undefined,
      ),
      userProfileEditableByUserId: readPolicy(({ userId }, { toRecord }) =>
        userId ? toRecord("UserProfileEditable", { userId }) : undefined,
      ),
      userProfileEditables: readPolicy(
        ({ filter }, { toRecord }) =>
          filter?.userId?.in?.map((userId: number) => toRecord("UserProfileEditable", { userId })),
        (nodes) => ({ __typename: "UserProfileEditablesConnection", nodes }),
      ),
      userUserFriends: readPolicy(
        ({ condition }, { toRecord }) => {
          const aboutUserId = findFriendId(condition ?? {});
          return aboutUserId && toRecord("UserUserFriend", { aboutUserId });
        },
        (friend) => ({ __typename: "UserUserFriendsConnection", nodes: [friend] }),
      ),
      // A refusal is shown as it came: the room's own record does not hold the reason.
      currentUserJoinableRoom: (stored, tools) => (stored?.err ? stored : readJoinableRoom(stored, tools)),
    },
  },
};
