/** The accounts that this device offers for a quick sign-in. No tokens are stored, so users still have to sign in. */
import { assign, setup } from "xstate";
import { withoutUndefined } from "@/utils/withoutUndefined";

export type LocalUser = {
  userId: number;
  /** Absent for a guest. */
  email?: string;
  displayName: string;
  avatar?: (number | null)[] | null;
};

type Changes = Partial<LocalUser> & { userId: number };

export type LocalUserContext = {
  _loadingState: "loading" | "initial";
  /** Oldest first. */
  localUsers: LocalUser[];
  /** The signed-in account, as it was loaded at the last start. */
  currentUser?: LocalUser;
};

type LocalUserEvent =
  | ({ type: "onUpsertLocalUser" | "onAddLocalUser" } & LocalUser)
  | ({ type: "onUpdateLocalUser" } & Changes)
  | { type: "onDeleteLocalUser"; userId: number }
  | { type: "onSetCurrentUser"; user?: LocalUser };

export const maxLocalUsers = 3;

const find = ({ localUsers }: LocalUserContext, userId: number) =>
  localUsers.find((user) => user.userId === userId);

/** If there are too many accounts, the new one replaces the oldest. */
const add = (context: LocalUserContext, user: LocalUser): Partial<LocalUserContext> =>
  find(context, user.userId) ? {} : { localUsers: [...context.localUsers, user].slice(-maxLocalUsers) };

const update = (context: LocalUserContext, changes: Changes): Partial<LocalUserContext> => {
  const known = find(context, changes.userId);
  const isChanged = Object.entries(changes).some(
    ([name, value]) => known?.[name as keyof LocalUser] !== value,
  );
  if (!known || !isChanged) return {};
  const changed = { ...known, ...changes };
  return {
    localUsers: context.localUsers.map((user) => (user === known ? changed : user)),
    ...(context.currentUser?.userId === changes.userId && { currentUser: changed }),
  };
};

/** Fields that the caller does not know yet, such as an avatar that is still loading, keep their values. */
const payloadOf = <Event extends { type: string }>({ type: _, ...payload }: Event) =>
  withoutUndefined(payload);

const localUserSetup = setup({
  types: {} as { context: LocalUserContext; events: LocalUserEvent; input: LocalUserContext },
});

export const localUserMachine = localUserSetup.createMachine({
  id: "localUserService",
  context: ({ input }) => input,
  initial: "READY",
  states: {
    READY: {
      on: {
        onUpsertLocalUser: {
          actions: assign(({ context, event }) => {
            const user = payloadOf(event);
            return find(context, user.userId) ? update(context, user) : add(context, user);
          }),
        },
        onAddLocalUser: { actions: assign(({ context, event }) => add(context, payloadOf(event))) },
        onUpdateLocalUser: { actions: assign(({ context, event }) => update(context, payloadOf(event))) },
        onDeleteLocalUser: {
          actions: assign({
            localUsers: ({ context, event }) =>
              context.localUsers.filter(({ userId }) => userId !== event.userId),
          }),
        },
        onSetCurrentUser: {
          actions: assign({
            currentUser: ({ context, event: { user } }) =>
              user && { ...find(context, user.userId), ...withoutUndefined(user) },
          }),
        },
      },
    },
  },
});
