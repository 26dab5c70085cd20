/*
 * Runs the permission ducks against a fake phone and a fake server, with fake timers, so that
 * pauses between repeated uploads take no real time. The mocked platform functions supply the
 * phone's answers, and the server's list of requests shows which statuses were uploaded and how
 * often. The first tests follow the notification status through checks, prompts and lost
 * connections. The others cover an outdated microphone upload and the gate in front of a room.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { checkPermission, requestPermission, type PermissionAnswer } from "@/platform/permissions";
import { request, type RequestAction } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { State } from "@/store/initialState";
import type { PermissionStatus } from "@/store/slices";
import { deviceDucks } from "./deviceDucks";
import { updateMicPermission } from "./micPermissionDucks";
import { updatePushNotificationDevicePermission } from "./notificationPermissionDucks";
import { permissionsDucks } from "./permissionsDucks";

jest.mock("@/platform/permissions", () => ({ checkPermission: jest.fn(), requestPermission: jest.fn() }));
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));
jest.mock("@/routes/navigationService", () => ({ navigate: jest.fn() }));

/**
 * Moves the clock and also lets pending promises run. With 0 it only lets work finish that is
 * already due.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the recorded calls, which the gate's tests count, but keeps the answers that an
  // earlier test has set. A test that depends on an answer therefore sets its own.
  jest.clearAllMocks();
});

/**
 * Signs in a user, because uploads need an id and are repeated only for someone signed in.
 * `prepare` comes last and can override these values.
 */
const start = (prepare?: (state: State) => void) => {
  const server = startTestServer();
  const phone = runDucks(
    [...deviceDucks, ...permissionsDucks, updateMicPermission, updatePushNotificationDevicePermission],
    (state) => {
      Object.assign(state.appUser, { id: 7, loginStatus: "LOGGED_IN" });
      state.persistedAcrossUpdates.userToken = "token";
      prepare?.(state);
    },
  );
  const run = async (action: RequestAction) => {
    phone.store.dispatch(action);
    await pass();
  };
  // A request carries either a notification status or a microphone status, so one list can show
  // both kinds in the order they were sent.
  const uploads = () =>
    server.requests.map(({ variables }) => variables.permissionStatus ?? variables.micPermission);
  return { ...phone, run, server, uploads, getUser: () => phone.store.getState().appUser };
};

/**
 * Fails as `fetch` does when there is no network.
 */
const loseConnection = () => {
  throw new TypeError("Failed to fetch");
};

describe("notifications", () => {
  // The columns are the phone's answer, whether the app has asked before, the status that the
  // server knows, the status expected in the app, and the uploads. The list of uploads is empty
  // exactly where the known and the resulting status agree.
  it.each<[PermissionAnswer, boolean, PermissionStatus, PermissionStatus, PermissionStatus[]]>([
    ["denied", false, "UNDETERMINED", "UNDETERMINED", []],
    ["denied", true, "UNDETERMINED", "DENIED", ["DENIED"]],
    // "LATER" stays until the user allows notifications in the phone's settings.
    ["denied", false, "LATER", "LATER", []],
    ["granted", false, "LATER", "AUTHORIZED", ["AUTHORIZED"]],
    // Another user has just signed in on this phone.
    ["denied", false, "DENIED", "UNDETERMINED", ["UNDETERMINED"]],
    ["limited", false, "UNDETERMINED", "RESTRICTED", ["RESTRICTED"]],
  ])(
    "%s by the phone, asked before: %s, %s for the server: %s",
    async (answer, wasAsked, known, status, sent) => {
      jest.mocked(checkPermission).mockResolvedValue(answer);
      const { getUser, run, uploads } = start(({ appUser, persistedAcrossUpdates }) => {
        appUser.serverNotificationPermissionStatus = known;
        persistedAcrossUpdates.notificationPermissionAsked = wasAsked;
      });
      await run(request("device/checkNotificationPermission"));
      expect([getUser().notificationPermissionStatus, uploads()]).toEqual([status, sent]);
    },
  );

  it("keep the phone's answer when the upload fails, which is repeated after longer and longer pauses", async () => {
    jest.mocked(requestPermission).mockResolvedValue("granted");
    const { getUser, run, server, uploads } = start();
    server.answer = loseConnection;
    await run(request("device/requestNotificationPermission"));
    expect(getUser().notificationPermissionStatus).toBe("AUTHORIZED");
    // The first upload failed at once, and the second follows after 500 ms and fails too. The next
    // pause is 1000 ms, so after 999 ms there are still two. The last millisecond brings the
    // third, which succeeds.
    await pass(500);
    await pass(999);
    expect(uploads().length).toBe(2);
    server.answer = null;
    await pass(1);
    expect(getUser().serverNotificationPermissionStatus).toBe("AUTHORIZED");
    // Ten more minutes show that a success ends the repeating.
    await pass(600_000);
    expect(uploads().length).toBe(3);
  });

  it("get an error status when LATER cannot be stored, until a repeated upload succeeds", async () => {
    const { getUser, run, server } = start();
    server.answer = loseConnection;
    await run(request("UPDATE_PUSH_NOTIFICATION_DEVICE_PERMISSION", { permissionStatus: "LATER" }));
    // The phone cannot confirm "LATER", so the error status replaces it. The repeat after 500 ms
    // accepts exactly this error status as a sign that the request is still current.
    expect(getUser().notificationPermissionStatus).toBe("UNKNOWN_ERROR");
    server.answer = null;
    await pass(500);
    expect(getUser().notificationPermissionStatus).toBe("LATER");
  });
});

it("an upload that fails after a newer one is not repeated", async () => {
  const { run, server, store, uploads } = start();
  let failFirst = () => {};
  // Holds the first upload open, so that it can fail after the second one has finished.
  server.answer = () =>
    new Promise((_, reject) => (failFirst = () => reject(new TypeError("Failed to fetch"))));
  await run(request("device/updateMicPermission", { micPermission: "DENIED" }));
  server.answer = null;
  jest.mocked(checkPermission).mockResolvedValue("granted");
  // The check finds AUTHORIZED, which is not the status in the state, and so sends the second
  // upload.
  await run(request("device/checkMicPermission"));
  // The late failure concerns DENIED while the state holds AUTHORIZED, so no repeat is requested.
  failFirst();
  await pass(600_000);
  expect([uploads(), store.getState().appUser.micPermissionStatus]).toEqual([
    ["DENIED", "AUTHORIZED"],
    "AUTHORIZED",
  ]);
});

describe("the microphone gate", () => {
  // Only `checkPermission` needs an answer. The microphone's request ignores what the prompt
  // returns and runs a check afterwards, which gives the status.
  const enter = async (before: PermissionStatus, answer: PermissionAnswer | Error) => {
    if (answer instanceof Error) jest.mocked(checkPermission).mockRejectedValue(answer);
    else jest.mocked(checkPermission).mockResolvedValue(answer);
    const phone = start(({ appUser }) => {
      appUser.micPermissionStatus = before;
    });
    await phone.run(request("permissions/triggerMicPermissionInterrupt", { context: "room/joinRoom" }));
    // The gate tells its result by how its action ends: COMPLETED lets the user in, ERROR keeps
    // the user out.
    const outcome = phone.steps().filter((step) => /Interrupt (COMPLETED|ERROR)/.test(step));
    const after = phone.getUser().micPermissionStatus;
    // Matching against a list of one also proves that the gate logs once per attempt.
    expect(phone.logs().filter(({ action }: any) => action === "micPermissionInterrupt")).toMatchObject([
      {
        info: {
          context: "room/joinRoom",
          micPermissionStatusBefore: before,
          micPermissionStatusAfter: after,
        },
      },
    ]);
    return {
      isOpen: outcome[0]?.endsWith("COMPLETED"),
      asked: jest.mocked(requestPermission).mock.calls.length,
      explained: jest.mocked(navigate).mock.calls.flat(),
    };
  };
  const explained = ["MIC_PERMISSION_DENIED_POP_UP"];

  // In the case without an answer, the check fails and sets UNKNOWN_ERROR. The gate swallows the
  // failure, sees that the status is not AUTHORIZED, and explains. No room is open here, so the
  // explanation comes without the 200 ms delay.
  it.each<[string, PermissionStatus, PermissionAnswer | Error, object]>([
    [
      "opens at once if the microphone is allowed",
      "AUTHORIZED",
      "granted",
      { isOpen: true, asked: 0, explained: [] },
    ],
    ["asks, and opens on a yes", "UNDETERMINED", "granted", { isOpen: true, asked: 1, explained: [] }],
    ["asks, and explains after a no", "UNDETERMINED", "blocked", { isOpen: false, asked: 1, explained }],
    [
      "explains when the phone does not answer",
      "UNDETERMINED",
      new Error("no"),
      { isOpen: false, asked: 1, explained },
    ],
    ["does not ask again after a refusal", "DENIED", "blocked", { isOpen: false, asked: 0, explained }],
  ])("%s", async (_, before, answer, expected) => expect(await enter(before, answer)).toEqual(expected));
});
