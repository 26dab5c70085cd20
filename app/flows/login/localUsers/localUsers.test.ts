/*
 * Tests the stored accounts through the real service and machine, with only the device id and the
 * storage replaced. Each start loads the modules anew, so handing the storage of one start to the
 * next plays a restart, and another device id plays a move to a new phone.
 */
import { makeMemoryStorage } from "@/platform/memoryStorage";
import type * as AtomStoreModule from "@/atoms/atomStore";
import type * as LiveStoreModule from "@/store/liveStore";
import type { LocalUser } from "./localUserMachine";
import type * as ServiceModule from "./localUserService";

/**
 * A timer fires after the promise callbacks that are already waiting, which gives the service's
 * asynchronous reading and writing time to finish.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

/**
 * The mocks must be set after the module reset and before the first require, or the service would
 * load the real modules. That is why the service is imported above only as a type.
 */
const start = async (plain = makeMemoryStorage(), deviceId = "PLIO-IOS-1") => {
  jest.resetModules();
  jest.doMock("@/platform/getDeviceId", () => ({ getDeviceId: () => deviceId }));
  jest.doMock("@/platform/keyValueStorage", () => ({ keyValueStorage: plain }));
  const { setLiveStore } = require("@/store/liveStore") as typeof LiveStoreModule;
  setLiveStore({ dispatch: () => undefined } as never);
  const service = require("./localUserService") as typeof ServiceModule;
  const { store } = require("@/atoms/atomStore") as typeof AtomStoreModule;
  const read = () => store.get(service.localUserServiceMachineAtom).context;
  // The atom is read once before the wait, so that the tests begin with the stored accounts and
  // not with the defaults.
  read();
  await settle();
  return { ...service, read, names: () => read().localUsers.map(({ displayName }) => displayName), plain };
};

const user = (userId: number, displayName: string, more: Partial<LocalUser> = {}) => ({
  userId,
  displayName,
  ...more,
});

it("the last three accounts are stored, in a fixed order, also after a restart", async () => {
  const { names, plain, read, ...accounts } = await start();
  for (const [index, name] of ["Ada", "Bob", "Cy", "Di"].entries())
    accounts.sendOnSetCurrentUser(user(index, name));
  // Four accounts are one too many: slice(-3) drops Ada, the oldest.
  expect(names()).toEqual(["Bob", "Cy", "Di"]);
  // Id 1 is Bob, who is already in the list, so he is changed in his place and does not move to
  // the end.
  accounts.sendOnSetCurrentUser(user(1, "Bobby", { email: "b@c.d" }));
  expect([names(), read().currentUser]).toEqual([
    ["Bobby", "Cy", "Di"],
    user(1, "Bobby", { email: "b@c.d" }),
  ]);
  await settle();

  const second = await start(plain);
  expect(second.names()).toEqual(["Bobby", "Cy", "Di"]);
  second.sendOnDeleteLocalUser(1);
  // Deleting filters the list only. The current user was stored too and is still id 1.
  expect([second.names(), second.read().currentUser?.userId]).toEqual([["Cy", "Di"], 1]);
});

it("a new name or avatar updates the stored account", async () => {
  const { names, read, sendOnSetCurrentUser, sendOnUpdateLocalUser } = await start();
  const more = { email: "a@b.c", avatar: [3] };
  sendOnSetCurrentUser(user(1, "Ada", more));
  sendOnUpdateLocalUser({ userId: 1, displayName: "Ada L" });
  // An update for an unknown id changes nothing; it does not add an account.
  sendOnUpdateLocalUser({ userId: 2, displayName: "Nobody" });
  expect([names(), read().currentUser]).toEqual([["Ada L"], user(1, "Ada L", more)]);
  // At the next start, the avatar may not have loaded yet.
  sendOnSetCurrentUser(user(1, "Ada L", { avatar: undefined }));
  // The undefined avatar is removed from the event before the merge, so [3] stays, and so does the
  // address, which the call does not mention.
  expect([read().localUsers, read().currentUser]).toEqual([[user(1, "Ada L", more)], user(1, "Ada L", more)]);
  sendOnSetCurrentUser();
  expect([names(), read().currentUser]).toEqual([["Ada L"], undefined]);
});

it("a new phone with another one's data offers only the accounts that can sign in there", async () => {
  const { plain, sendOnSetCurrentUser } = await start();
  sendOnSetCurrentUser(user(1, "Ada", { email: "a@b.c" }));
  sendOnSetCurrentUser(user(2, "Guest"));
  await settle();
  expect((await start(plain)).names()).toEqual(["Ada", "Guest"]);
  // Ada has an address and passes on any phone. The guest has none and passes only where the
  // stored id equals the phone's own.
  expect((await start(plain, "PLIO-IOS-2")).names()).toEqual(["Ada"]);

  const { deviceId: _, ...earlier } = JSON.parse((await plain.getItem("localUserService"))!);
  await plain.setItem("localUserService", JSON.stringify({ ...earlier, localUsers: [user(2, "Guest")] }));
  // Without a stored id, the phone's own id is filled in as the default, so the guest counts as
  // known.
  expect((await start(plain)).names()).toEqual(["Guest"]);
});
