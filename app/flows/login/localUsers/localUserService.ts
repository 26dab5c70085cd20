import { useAtom } from "jotai";
import { store } from "@/atoms/atomStore";
import { persistedStore } from "@/atoms/persistedStore";
import { keptMachineAtom } from "../keptMachineAtom";
import { inspectionLogger } from "../machineLogs";
import { localUserMachine, maxLocalUsers, type LocalUser, type LocalUserContext } from "./localUserMachine";

const KEY = "localUserService";
const defaults: LocalUserContext = { _loadingState: "initial", localUsers: [] };

export const localUserServiceMachineAtom = keptMachineAtom(localUserMachine, {
  id: "localUser",
  inspect: (event) => inspectionLogger({ event, actorName: "localUser" }),
  defaults,
  read: async () => ({ ...defaults, ...(await persistedStore.getItem(KEY, defaults)) }),
  write: (context) => void persistedStore.setItem(KEY, context).catch(() => undefined),
});

export const useLocalUserService = () => {
  const [machine, send] = useAtom(localUserServiceMachineAtom);
  return { canAddUsers: machine.context.localUsers.length < maxLocalUsers, machine, send };
};

export const sendOnUpsertLocalUser = (user: LocalUser) =>
  store.set(localUserServiceMachineAtom, { ...user, type: "onUpsertLocalUser" });

/** Remembers the account, and that it is the signed-in one. */
export const sendOnSetCurrentUser = (user?: LocalUser) => {
  if (user) sendOnUpsertLocalUser(user);
  store.set(localUserServiceMachineAtom, { type: "onSetCurrentUser", user });
};

/** The server has accepted new looks or a new name. */
export const sendOnUpdateLocalUser = (changes: Partial<LocalUser> & { userId: number }) =>
  store.set(localUserServiceMachineAtom, { ...changes, type: "onUpdateLocalUser" });

export const sendOnDeleteLocalUser = (userId: number) =>
  store.set(localUserServiceMachineAtom, { type: "onDeleteLocalUser", userId });
