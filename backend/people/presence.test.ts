/*
 * Checks how presence turns sockets, heartbeats and the passing of time into a status and an
 * absence. Both tests build a fresh world and move a fake clock by hand, so each expectation
 * depends on the minutes that passed in the lines before it.
 */
import type { Store } from "../state/store";
import { createWorld } from "../state/createWorld";
import { createPresence } from "./presence";

const ADA = 101;
const MINUTE = 60_000;

beforeEach(() => jest.useFakeTimers({ now: new Date("2030-01-01T12:00:00Z") }));

it("judges by sockets and heartbeats who is online, away or inactive", () => {
  const state = createWorld();
  const ada = state.users.find(({ id }) => id === ADA)!;
  // A resident's status would come from the clock alone, whatever sockets and heartbeats say.
  ada.isResident = false;
  const presence = createPresence({ state } as Store);
  const later = (minutes: number) => {
    jest.advanceTimersByTime(minutes * MINUTE);
    return presence.getStatus(ADA);
  };
  expect(presence.getStatus(ADA)).toBe("OFFLINE");

  ada.activeDeviceId = "phone";
  presence.sawHeartbeat(ADA, "active");
  // After 30 s the heartbeat is within its grace of 45 s; after 60 s it is not, but it is still
  // younger than 5 minutes.
  expect(later(0.5)).toBe("LOBBY");
  expect(later(0.5)).toBe("AWAY");
  const close = presence.holdSocket(ADA);
  expect(later(60)).toBe("LOBBY");
  close();
  // Closing the socket counts as a fresh sign of life: 4 minutes later it still gives AWAY, after
  // 8 no longer.
  expect(later(4)).toBe("AWAY");
  expect(later(4)).toBe("OFFLINE");

  presence.sawHeartbeat(ADA, "active");
  ada.activeDeviceId = null;
  expect(presence.getStatus(ADA)).toBe("OFFLINE");
  expect(later(31 * 24 * 60)).toBe("INACTIVE");
  expect(presence.getStatus(-1)).toBe("INACTIVE");
});

it("counts as absent only a phone that has closed its last socket itself", () => {
  const presence = createPresence({ state: createWorld() } as Store);
  const fallSilent = presence.holdSocket(ADA);
  fallSilent(false);
  jest.advanceTimersByTime(MINUTE);
  expect(presence.getAbsence(ADA)).toBe(0);
  const [hangUp, hangUpLate] = [presence.holdSocket(ADA), presence.holdSocket(ADA)];
  hangUp(true);
  jest.advanceTimersByTime(MINUTE);
  expect(presence.getAbsence(ADA)).toBe(0);
  hangUpLate(true);
  jest.advanceTimersByTime(MINUTE);
  expect(presence.getAbsence(ADA)).toBe(MINUTE);
  presence.holdSocket(ADA);
  expect(presence.getAbsence(ADA)).toBe(0);
});
