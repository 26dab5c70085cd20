/*
 * Runs the real update machine through its controller, with a store that collects the log records,
 * and compares these with what one immediate check should leave behind.
 */
import type { LogAnythingAction } from "@/logging/logAnything";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { otaUpdateController } from "./otaUpdate";

it("shows the splash screen only while an immediate update is under way, and logs each step", async () => {
  jest.useFakeTimers();
  const records: LogAnythingAction[] = [];
  // Set before the machine is used, because its log records are dispatched here.
  setLiveStore({
    getState: () => initialState,
    subscribe: () => () => {},
    dispatch: (action) => records.push(action as LogAnythingAction),
  });

  expect(otaUpdateController.isApplyingOtaUpdate()).toBe(false);
  otaUpdateController.startCheckForUpdate(true);
  // True at once, before the check has had a chance to answer.
  expect(otaUpdateController.isApplyingOtaUpdate()).toBe(true);
  // A development build finds no updates.
  await jest.advanceTimersByTimeAsync(0);
  expect(otaUpdateController.isApplyingOtaUpdate()).toBe(false);

  // Time for several readings of the update package's log, which come every ten seconds and must
  // leave no record.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(records.map(({ logPayload }) => logPayload)).toEqual([
    {
      action: "OTA_UPDATE_STATE_CHANGE",
      msg: "onCheckForUpdate",
      info: {
        appState: expect.any(String),
        event: { type: "onCheckForUpdate", installUpdateImmediately: true },
        snapshot: {
          value: expect.objectContaining({ UPDATER: "CHECKING_FOR_UPDATE" }),
          context: expect.objectContaining({ installUpdateImmediately: true }),
        },
      },
    },
    expect.objectContaining({ msg: "xstate.done.actor.checkingForUpdate" }),
  ]);
});
