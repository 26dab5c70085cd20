import { createActor } from "xstate";
import { stateStringsOf } from "../dependencies/stateStrings";
import { callKeepMachine } from "./callKeepMachine";
import type { CallKeepController, CallKeepEvent } from "./callKeepTypes";

const ALONE = "FRIEND_ROOM.IN_ROOM.UPDATE_ALONE_IN_ROOM.WAITING_FOR_USER_OR_TIMEOUT";
const IN_ROOM = "FRIEND_ROOM.IN_ROOM.READY";

const first = { callKeepId: 1, callKeepUuid: "first" };
const second = { callKeepId: 2, callKeepUuid: "second" };
const mara = { roommateId: 101, displayName: "Mara" };
const theo = { roommateId: 102, displayName: "Theo" };
const people = (...roommates: (typeof mara)[]) => ({ roommates, addedByUserId: theo.roommateId });

const join = (callKeepInfo = first, ...roommates: (typeof mara)[]): CallKeepEvent => ({
  type: "onJoinRoom",
  callKeepInfo,
  ...people(...roommates),
});
const ring = (callKeepInfo = first): CallKeepEvent => ({
  type: "onIncomingCall",
  callKeepInfo,
  ...people(mara, theo),
});
const roommates = (...present: (typeof mara)[]): CallKeepEvent => ({
  type: "onRoommateChange",
  ...people(...present),
});
const appState = (nextAppState: string): CallKeepEvent => ({
  type: "onAppStateChange",
  nextAppState,
  ...people(),
});

const settle = () => jest.advanceTimersByTimeAsync(0);

const start = async () => {
  /** The calls to the controller, each with the name of the call and the further arguments. */
  const requests: string[] = [];
  const phone = { isMicrophoneFree: true, isAppSeen: true, answer: async () => {} };
  const controller = new Proxy({} as CallKeepController, {
    get:
      (_, name: string) =>
      (...[info, displayName, , ...more]: (typeof first | string | undefined)[]) => {
        if (name === "canRequestMicrophone") return phone.isMicrophoneFree;
        if (name === "isAppSeen") return phone.isAppSeen;
        const call = typeof info === "object" ? info.callKeepUuid : undefined;
        requests.push([name, call, displayName, ...more].filter((word) => word !== undefined).join(" "));
        return phone.answer();
      },
  });
  const log = jest.fn();
  const messages = {
    waitingForMicrophoneMatching: "(match?)",
    waitingForMicrophoneInRoom: "(talk?)",
    inRoom: "(in)",
    getCallKeepDisplayName: (listed: { displayName: string }[]) =>
      listed.map(({ displayName }) => displayName).join("+") || "Plio",
  };
  const actor = createActor(callKeepMachine, { input: { log, controller, messages } }).start();
  await settle();
  requests.splice(0);
  return {
    phone,
    log,
    getContext: () => actor.getSnapshot().context,
    getState: () => stateStringsOf(actor.getSnapshot().value).at(-1),
    /** Sends the events, and returns the calls to the controller that follow. */
    tell: async (...events: CallKeepEvent[]) => {
      for (const event of events) actor.send(event);
      await settle();
      return requests.splice(0);
    },
    wait: async (milliseconds: number) => {
      await jest.advanceTimersByTimeAsync(milliseconds);
      return requests.splice(0);
    },
  };
};

beforeEach(() => void jest.useFakeTimers());

test("a call shows the name of the person who invited, and becomes a room once it is answered", async () => {
  const { tell, getState, log } = await start();
  expect(await tell(ring())).toEqual(["displayIncomingCall first Theo+Mara"]);
  const answer = { type: "onAcceptedJoinRoomRequest" } as const;
  expect(await tell(answer, answer)).toEqual(["answerIncomingCall first"]);
  expect(await tell({ type: "onRoomJoinComplete" })).toEqual(["displayInFriendRoom first Theo+Mara"]);
  expect(await tell({ type: "onSetMute", muted: true })).toEqual([
    "updateDisplaySetMute first Theo+Mara true",
  ]);
  expect(await tell({ type: "onRoomEnded" }, { type: "onRoomEnded" })).toEqual(["stopCallKeepDisplay first"]);
  expect(getState()).toBe("READY");
  expect(log).not.toHaveBeenCalled();
});

test("the display follows a quick match from the search to the end, and closes after a search without a match", async () => {
  const { tell, getState } = await start();
  const search = { type: "onStartMatching", callKeepInfo: first } as const;
  expect(await tell(search)).toEqual(["displayMatching first Plio"]);
  expect(await tell(join(second, mara), { type: "onRoomJoinComplete" })).toEqual([
    "updateDisplayInMatchingRoom first Plio",
  ]);
  expect(await tell(roommates(), { type: "onRoomEnded" })).toEqual(["stopCallKeepDisplay first"]);
  for (const type of ["onCancelMatching", "onMatchNotFound", "onMatchingError"] as const) {
    await tell(search);
    expect(await tell({ type })).toEqual(["stopCallKeepDisplay first"]);
  }
  expect(getState()).toBe("READY");
});

test("when the microphone needs the app on the screen, the user is asked to open it, and then the display goes on", async () => {
  const { phone, tell } = await start();
  phone.isMicrophoneFree = false;
  expect(await tell({ type: "onStartMatching", callKeepInfo: first })).toEqual([
    "displayWaitingForMicrophone first Plio (match?) matching",
  ]);
  expect(await tell(join(first, mara))).toEqual(["displayWaitingForMicrophone first Plio (talk?) inRoom"]);
  expect(await tell(appState("inactive"))).toEqual([]);
  phone.isMicrophoneFree = true;
  expect(await tell(appState("active"))).toEqual(["updateDisplayInMatchingRoom first Plio"]);
});

describe("alone in a friend room", () => {
  const leftAlone = async () => {
    const display = await start();
    await display.tell(join(first, mara));
    expect(await display.tell(roommates())).toEqual(["updateDisplayPromptRoomEnding first Mara"]);
    expect(display.getState()).toBe(ALONE);
    return display;
  };

  test("the room ends after a minute, which starts again when somebody has come and left", async () => {
    const { tell, wait, getContext, getState } = await leftAlone();
    const promptedAt = getContext().startEndRoomTimerAt;
    expect(promptedAt).toEqual(new Date());
    await wait(59_000);
    expect(await tell(appState("background"), roommates())).toEqual([
      "updateDisplayPromptRoomEnding first Mara",
    ]);
    expect(getContext().startEndRoomTimerAt).not.toEqual(promptedAt);
    expect(await wait(59_999)).toEqual([]);
    expect(await wait(1)).toEqual(["endRoomFromTimeout", "stopCallKeepDisplay first"]);
    expect(getState()).toBe("READY");
    expect(getContext()).toMatchObject({ callKeepInfo: undefined, inSoloRoom: true });
  });

  test.each<CallKeepEvent>([
    { type: "onDoStayAloneInRoom" },
    { type: "onRoomLockStatusChange", unlocked: true },
    roommates(theo),
  ])("the room goes on after $type", async (event) => {
    const { tell, wait, getContext, getState } = await leftAlone();
    expect(await tell(event)).toHaveLength(1);
    expect(getState()).toBe(IN_ROOM);
    expect(getContext().startEndRoomTimerAt).toBeUndefined();
    expect(await wait(120_000)).toEqual([]);
  });

  test.each<CallKeepEvent>([
    { type: "onRoomLockStatusChange", unlocked: false },
    { type: "onSetMute", muted: true },
  ])("the countdown goes on after $type", async (event) => {
    const { tell, wait } = await leftAlone();
    await wait(30_000);
    await tell(event);
    expect(await wait(30_000)).toContain("endRoomFromTimeout");
  });

  test("a user who mutes while the app is in the background is still asked", async () => {
    const { tell, wait } = await start();
    await tell(join());
    await tell(appState("background"));
    await wait(20_000);
    // The display changes too, because its button must now offer to unmute.
    expect(await tell({ type: "onSetMute", muted: true })).toEqual(["updateDisplaySetMute first Plio true"]);
    expect(await wait(10_000)).toEqual(["updateDisplayPromptRoomEnding first Plio"]);
  });

  test.each([
    ["a room that is joined", join(first, mara)],
    ["an answered call", ring()],
  ])("asks a user whose roommates have left %s before it was on display", async (_, entry) => {
    const { phone, tell, wait } = await start();
    let finish = () => {};
    phone.answer = () => new Promise((resolve) => (finish = resolve));
    await tell(entry, { type: "onAcceptedJoinRoomRequest" }, { type: "onRoomJoinComplete" }, roommates());
    phone.answer = async () => {};
    finish();
    expect(await wait(60_000)).toContain("endRoomFromTimeout");
  });

  test("a user who leaves the app has half a minute to come back before the question", async () => {
    const { tell, wait, getState } = await start();
    await tell(join());
    await tell(appState("active"));
    expect(getState()).toBe(IN_ROOM);
    await tell(appState("background"));
    await wait(29_000);
    await tell(appState("active"));
    expect(await wait(60_000)).toEqual([]);

    await tell(appState("inactive"));
    await wait(10_000);
    await tell(appState("background"));
    expect(await wait(20_000)).toEqual(["updateDisplayPromptRoomEnding first Plio"]);
  });

  test("a user who left the app before the room was open is asked, too", async () => {
    const { phone, tell, wait } = await start();
    phone.isAppSeen = false;
    await tell(join());
    expect(await wait(30_000)).toEqual(["updateDisplayPromptRoomEnding first Plio"]);
    expect(await wait(60_000)).toContain("endRoomFromTimeout");
    await tell({ type: "onRoomEnded" }, join(second, mara));
    expect(await wait(120_000)).toEqual([]);
  });

  test("a room ends if the user never opens the app for the microphone", async () => {
    const { phone, tell, wait, getState } = await start();
    Object.assign(phone, { isAppSeen: false, isMicrophoneFree: false });
    await tell(join(first, mara));
    await wait(100_000);
    await tell(roommates());
    expect(await wait(90_000)).toEqual(["endRoomFromTimeout", "stopCallKeepDisplay first"]);
    expect(getState()).toBe("READY");
  });

  test.each<CallKeepEvent>([
    { type: "onDoStayAloneInRoom" },
    { type: "onRoomLockStatusChange", unlocked: true },
  ])("after $type there is no question, even if the app is in the background", async (event) => {
    const { tell, wait } = await start();
    await tell(join(), appState("background"));
    await tell(appState("background"), event);
    expect(await wait(120_000)).toEqual([]);
    await tell(appState("active"), appState("background"));
    expect(await wait(120_000)).toEqual([]);
  });
});

test("an update that is still running is not started again", async () => {
  const { phone, tell } = await start();
  await tell(join(first, mara));
  phone.answer = () => new Promise(() => {});
  expect(await tell(roommates(mara, theo), roommates(theo), { type: "onDoStayAloneInRoom" })).toHaveLength(1);
});

test("of the calls that come while the phone is busy, the latest is shown, unless it has ended", async () => {
  const { phone, tell, wait } = await start();
  await tell(join(first, mara));
  const endSlowly = async (...meanwhile: CallKeepEvent[]) => {
    phone.answer = () => new Promise((resolve) => setTimeout(resolve, 500));
    expect(await tell({ type: "onRoomEnded" }, ...meanwhile)).toHaveLength(1);
    phone.answer = async () => {};
    return wait(500);
  };
  expect(await endSlowly(ring(second), { type: "onRoomEnded" })).toEqual([]);
  await tell(join(first, mara));
  expect(await endSlowly(ring(first), join(second, theo))).toEqual(["displayInFriendRoom second Theo"]);
  expect(
    await endSlowly({ type: "onStartMatching", callKeepInfo: first }, { type: "onCancelMatching" }),
  ).toEqual([]);
});

test("a display that the phone refuses is logged, and does not stop the machine", async () => {
  const { phone, tell, log, getState } = await start();
  phone.answer = () => Promise.reject(new Error("no notifications"));
  await tell(join(first, mara));
  expect(getState()).toBe(IN_ROOM);
  await tell({ type: "onRoomEnded" });
  expect(getState()).toBe("READY");
  phone.isMicrophoneFree = false;
  await tell(join(second, mara));
  phone.isMicrophoneFree = true;
  expect(await tell({ ...appState("active"), ...people(mara) })).toEqual(["displayInFriendRoom second Mara"]);
  expect(log).toHaveBeenCalledTimes(4);
  expect(log).toHaveBeenCalledWith({
    category: "UNKNOWN_EVENT",
    msg: "CALL_KEEP_DISPLAY_FAILED",
    err: new Error("no notifications"),
  });
});

test("an unexpected event is logged and changes nothing", async () => {
  const { tell, log, getState } = await start();
  const event = { type: "onSetMute", muted: true } as const;
  await tell(event, appState("background"));
  expect(getState()).toBe("READY");
  expect(log.mock.calls).toEqual([[{ category: "UNKNOWN_EVENT", msg: "UNHANDLED_CALL_KEEP_EVENT", event }]]);
});
