/*
 * Plays both orders in which the package can report one press, and checks that the app hears of it
 * once. The presses share the notification id "thread" and differ only in their data, so the id
 * alone must not decide.
 */
import notifyKit, { EventType, type Event, type InitialNotification } from "react-native-notify-kit";
import { getInitialNotification, setBackgroundNotificationHandler } from "./notifications";

jest.mock("react-native-notify-kit", () => ({
  ...jest.requireActual("react-native-notify-kit/jest-mock"),
  __esModule: true,
  default: { getInitialNotification: jest.fn(), onBackgroundEvent: jest.fn() },
}));

test("a press that starts the app is reported once, whether the phone's own event comes before or after", async () => {
  const handle = jest.fn(async () => undefined);
  setBackgroundNotificationHandler(handle);
  // The function that the module gave to the package; calling it plays an event from the phone.
  const tell = jest.mocked(notifyKit.onBackgroundEvent).mock.lastCall![0];
  const press = (pushId: string): InitialNotification => ({
    notification: { id: "thread", data: { pushId } },
    pressAction: { id: "default" },
  });
  const hear = (detail: InitialNotification) => tell({ type: EventType.PRESS, detail } as Event);
  const start = (initial: InitialNotification | null) => {
    jest.mocked(notifyKit.getInitialNotification).mockResolvedValueOnce(initial);
    return getInitialNotification();
  };

  await hear(press("1"));
  expect(await start(press("1"))).toBeNull();
  expect(await start(press("2"))).toMatchObject({ notification: { data: { pushId: "2" } } });
  await hear(press("2"));
  // Still one call, from press "1": press "2" was already reported as the initial one.
  expect(handle).toHaveBeenCalledTimes(1);
  await hear(press("2"));
  // That report silences a single event, so the next equal press counts as a new one.
  expect(handle).toHaveBeenCalledTimes(2);
  // Later the package still returns the notification, but without the press.
  expect(await start({ notification: press("2").notification } as InitialNotification)).toBeNull();
});
