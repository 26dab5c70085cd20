import { useAtom } from "jotai";
import { store } from "@/atoms/atomStore";
import { persistedStore } from "@/atoms/persistedStore";
import { getDeviceId } from "@/platform/getDeviceId";
import { isRecord } from "@/utils/isRecord";
import { keptMachineAtom } from "../keptMachineAtom";
import { inspectionLogger } from "../machineLogs";
import { localUserMachine, maxLocalUsers, type LocalUser, type LocalUserContext } from "./localUserMachine";

const KEY = "localUserService";
const defaults: LocalUserContext = { _loadingState: "initial", localUsers: [] };

export const localUserServiceMachineAtom = keptMachineAtom(localUserMachine, {
  id: "localUser",
  inspect: (event) => inspectionLogger({ event, actorName: "localUser" }),
  defaults,
  read: async () => {
    const ownId = getDeviceId();
    // Old versions did not store the phone's id. For most users the phone is still the same.
    const { deviceId, ...stored } = await persistedStore.getItem(KEY, { ...defaults, deviceId: ownId });
    // Guests belong to their phone: on a new phone with the old one's data, they would only get another account.
    const isKnown = (user: LocalUser) => Boolean(user.email) || deviceId === ownId;
    return { ...stored, localUsers: stored.localUsers.filter(isRecord).filter(isKnown) };
  },
  write: (context) => void persistedStore.setItem(KEY, { ...context, deviceId: getDeviceId() }),
});

export const useLocalUserService = () => {
  const [machine, send] = useAtom(localUserServiceMachineAtom);
  return { canAddUsers: machine.context.localUsers.length < maxLocalUsers, machine, send };
};

export const sendOnUpsertLocalUser = (user: LocalUser) =>
  store.set(localUserServiceMachineAtom, { ...user, type: "onUpsertLocalUser" });

/** Stores the account as the signed-in one. Without an argument, nobody is signed in. */
export const sendOnSetCurrentUser = (user?: LocalUser) => {
  if (user) sendOnUpsertLocalUser(user);
  store.set(localUserServiceMachineAtom, { type: "onSetCurrentUser", user });
};

/** Call it after the server has accepted a new name or avatar. */
export const sendOnUpdateLocalUser = (changes: Partial<LocalUser> & { userId: number }) =>
  store.set(localUserServiceMachineAtom, { ...changes, type: "onUpdateLocalUser" });

export const sendOnDeleteLocalUser = (userId: number) =>
  store.set(localUserServiceMachineAtom, { type: "onDeleteLocalUser", userId });
