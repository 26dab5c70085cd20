/*
 * Builds a fake phone for tests of the room engine, with an `input` that can be given to the
 * machine in place of the real services. The fakes write what they are told into lists and mocks
 * held in the closure of one call, so two fake phones share nothing. A test passes `input` to the
 * engine, makes it act, and then reads those lists or reaches a fake connection through `linkTo`.
 */
import type { CallKeepController } from "../callKeep/callKeepTypes";
import type { MachineLogRecord, StateLogRecord } from "../dependencies/machineLog";
import type { NotificationHandler } from "../dependencies/notificationHandler";
import type { SocketConnectionStatus } from "../socket/socketTypes";
import type { UserRoomInput } from "../userRoom/userRoomTypes";
import { createFakeConnection, type FakeConnection } from "./fakeConnection";

/** An object with every possible method. Each call is passed to `onCall` with the method's name. */
const record = <Value extends object>(onCall: (name: string, args: unknown[]) => void) =>
  new Proxy({} as Value, {
    // Any property read gives a new function, even for a name that the real type lacks, so a
    // misspelled method is recorded instead of failing.
    get:
      (_, name) =>
      (...args: unknown[]) =>
        onCall(String(name), args),
  });

/** Fake versions of all that the engine needs from a phone. */
export const createFakeDependencies = () => {
  const notices: unknown[][] = [];
  const records: MachineLogRecord[] = [];
  const stateRecords: StateLogRecord[] = [];
  const links = new Map<number, FakeConnection[]>();
  const socket = {
    connectionStatus: "CONNECTED" as SocketConnectionStatus,
    sendMsg: jest.fn(),
    disconnect: jest.fn(),
  };
  const webRTCController = {
    getConnection: jest.fn(async (roommateId: number) => {
      // A second request for the same roommate adds a link and keeps the older one. After two
      // calls for roommate 5 the map holds two links, and `linkTo(5)` gives the second.
      const link = createFakeConnection();
      links.set(roommateId, [...(links.get(roommateId) ?? []), link]);
      return link.connection;
    }),
    prepareAudioService: jest.fn(async () => {}),
    releaseAudioService: jest.fn(),
  };
  const input: UserRoomInput = {
    webRTCController,
    notificationHandler: record<NotificationHandler>((name, args) => notices.push([name, ...args])),
    log: (entry) => void records.push(entry),
    stateLog: (entry) => void stateRecords.push(entry),
    getRoomSocket: jest.fn(() => socket),
    callKeepMessages: {
      waitingForMicrophoneMatching: "",
      waitingForMicrophoneInRoom: "",
      inRoom: "",
      getCallKeepDisplayName: () => "",
    },
    callKeepController: new Proxy({} as CallKeepController, {
      // `canRequestMicrophone` must answer at once with a boolean, while the other names give a
      // function that returns a promise.
      get: (_, name) => (name === "canRequestMicrophone" ? () => true : async () => {}),
    }),
  };
  return {
    input,
    notices,
    records,
    stateRecords,
    socket,
    webRTCController,
    /** The latest link to a roommate. */
    linkTo: (roommateId: number) => links.get(roommateId)!.at(-1)!,
    // Drops the name from each match: with `["a", 1]` and `["b", 2]` recorded, `noticesOf("a")`
    // gives `[[1]]`.
    noticesOf: (name: string) => notices.filter(([called]) => called === name).map(([, ...args]) => args),
  };
};
