/*
 * Asks the phone for its time zone and clock format, one after the other, and the reducer copies
 * both into the device slice when the saga returns COMPLETED.
 */
import { call } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { getIs24HourClock, getTimeZone } from "@/platform/deviceFacts";
import type { CompletedAction, Saga } from "@/store/duck";
import type { DeviceSlice } from "@/store/slices";

const SET = "device/setTimeInfo";

/** The phone's time zone and clock format, for the times of messages. */
export const setTimeInfo = basicSagaAction({
  actionRootName: SET,
  *sagaFunction(): Saga<CompletedAction & Pick<DeviceSlice, "timeZone" | "is24HourFormat">> {
    const timeZone: string = yield call(getTimeZone);
    const is24HourFormat: boolean = yield call(getIs24HourClock);
    return { type: SET, status: "COMPLETED", timeZone, is24HourFormat };
  },
  reducer: {
    COMPLETED: ({ device }, { timeZone, is24HourFormat }) => {
      device.is24HourFormat = is24HourFormat;
      // An empty time zone keeps the stored one, while the clock format is overwritten even when
      // it is false.
      if (timeZone) device.timeZone = timeZone;
    },
  },
});
