/*
 * Checks the translation of notifications to the package's form and back, mostly by sending one
 * out and reading the result in again. The package's real enums and its own channel validator are
 * used, so the expectations rest on what the package defines and accepts. The shared `call` serves
 * both the test of the outgoing form and that of a pressed button.
 */
import { AndroidForegroundServiceType, EventType, type AndroidMessagingStyle } from "react-native-notify-kit";
import validateAndroidChannel from "react-native-notify-kit/dist/validators/validateAndroidChannel.js";
import {
  fromPhoneEvent,
  fromPhoneNotification,
  toPhoneChannel,
  toPhoneNotification,
} from "./notificationForms";
import type { LocalNotification } from "./notifications.types";

/**
 * Has what sets a call apart: a service, the full-screen flag, and one button that opens the app
 * beside one that does not.
 */
const call: LocalNotification = {
  id: "PUSH_FOREGROUND:1",
  channelId: "calls",
  title: "Mia",
  data: { callKeepUuid: "1" },
  isIncomingCall: true,
  foregroundService: ["phoneCall"],
  buttons: [
    { title: "Decline", key: "DECLINE", launchActivity: null },
    { title: "Answer", key: "ANSWER", launchActivity: "default" },
  ],
};

test("a ringing call runs as a phone-call service, and only answering opens the app", () => {
  const { android } = toPhoneNotification(call);
  expect(android).toMatchObject({
    asForegroundService: true,
    foregroundServiceTypes: [AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_PHONE_CALL],
    fullScreenAction: { launchActivity: "default" },
  });
  // The app can read back which notifications belong to a service.
  expect(fromPhoneNotification({ android }).foregroundService).toEqual(["phoneCall"]);
  // The exact comparison for "DECLINE" matters: a `launchActivity` in its press action would bring
  // up the app when the user declines.
  const [decline, answer] = android?.actions ?? [];
  expect(decline?.pressAction).toEqual({ id: "DECLINE" });
  expect(answer?.pressAction).toMatchObject({ id: "ANSWER", launchActivity: "default" });
});

test("a notification without a call asks for no service, no clock and no full screen", () => {
  const { android } = toPhoneNotification({ channelId: "news", title: "Hello" });
  // `toHaveProperty` also finds a field whose value is undefined. `actions` is therefore absent
  // only because undefined fields are removed at the end.
  for (const field of ["asForegroundService", "showChronometer", "fullScreenAction", "style", "actions"])
    expect(android).not.toHaveProperty(field);
});

test("the lines of a conversation show what was written, and can be read back from the phone", () => {
  // Already contains "&lt;" as written text, which shows whether the ampersand is coded first. It
  // must come out as "&amp;lt;" and come back as "&lt;", not as "<".
  const text = "I <3 you & her &lt;\nBye";
  const conversation = {
    userName: "Me",
    messages: [{ person: { id: "7", name: "Noah", icon: "https://a.example/7.png" }, text, timestamp: 5 }],
  };
  const shown = toPhoneNotification({ id: "thread", channelId: "news", body: text, conversation });
  // Android reads it as HTML.
  expect(shown.body).toBe("I &lt;3 you &amp; her &amp;lt;<br>Bye");
  expect(fromPhoneNotification(shown)).toMatchObject({ id: "thread", body: text, conversation });
});

test("a person without an id or a picture is shown by the name alone", () => {
  // The fields are present but undefined, which is different from leaving them out.
  const lines = [{ person: { id: undefined, name: "Plio", icon: undefined }, text: "Hi", timestamp: 5 }];
  const shown = toPhoneNotification({ channelId: "news", conversation: { userName: "Me", messages: lines } });
  // `toStrictEqual`, because the phone refuses fields that are undefined.
  const { messages } = shown.android!.style as AndroidMessagingStyle;
  expect(messages).toStrictEqual([{ person: { name: "Plio" }, text: "Hi", timestamp: 5 }]);
});

test("a pressed button arrives with its key and the data of its notification", () => {
  // The event is built from the outgoing form of `call`, as the phone would return it. The press
  // action has no `launchActivity`, which has to arrive as null.
  const event = fromPhoneEvent({
    type: EventType.ACTION_PRESS,
    detail: { notification: toPhoneNotification(call), pressAction: { id: "DECLINE" } },
  });
  expect(event).toMatchObject({
    type: "buttonPressed",
    pressId: "DECLINE",
    launchActivity: null,
    notification: { data: { callKeepUuid: "1" } },
  });
});

test("the package lets a ringtone's address through to its channel", () => {
  const channel = toPhoneChannel({
    id: "calls",
    name: "Calls",
    importance: "high",
    sound: "content://ring/1",
  });
  // Runs the package's validator on the finished channel, so the test fails if the address is
  // refused or altered there.
  expect(validateAndroidChannel(channel)).toMatchObject({ sound: "content://ring/1" });
});
