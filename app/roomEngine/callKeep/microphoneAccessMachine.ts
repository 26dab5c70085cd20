/** Waits until the phone allows the microphone, and asks the user to open the app for it. */
import { setup } from "xstate";
import type { MachineLog } from "../dependencies/machineLog";
import type { CallKeepInfo } from "../dependencies/roomTypes";
import type { CallKeepController } from "./callKeepTypes";
import { displayTask } from "./displayTask";

export type MicrophoneAccessInput = {
  log: MachineLog;
  controller: CallKeepController;
  waitingMessage: string;
  waitingAction: "inRoom" | "matching";
  callKeepInfo: CallKeepInfo;
  callKeepDisplayName: string;
  startTimerAt: Date;
};

export const microphoneAccessMachine = setup({
  types: {} as {
    context: MicrophoneAccessInput;
    events: { type: "onAppStateChange" };
    input: MicrophoneAccessInput;
  },
  actors: { display: displayTask },
  guards: { canRequestMicrophone: ({ context }) => context.controller.canRequestMicrophone() },
}).createMachine({
  id: "microphoneAccessV1",
  context: ({ input }) => input,
  initial: "CHECK_ACCESS",
  on: { onAppStateChange: { guard: "canRequestMicrophone", target: ".MIC_READY" } },
  states: {
    CHECK_ACCESS: {
      always: [{ guard: "canRequestMicrophone", target: "MIC_READY" }, { target: "UPDATING_CALL_KEEP" }],
    },
    UPDATING_CALL_KEEP: {
      invoke: {
        src: "display",
        input: ({ context: { log, controller, waitingMessage, waitingAction, ...call } }) => ({
          log,
          request: () =>
            controller.displayWaitingForMicrophone(
              call.callKeepInfo,
              call.callKeepDisplayName,
              call.startTimerAt,
              waitingMessage,
              waitingAction,
            ),
        }),
        onDone: "WAITING",
      },
    },
    WAITING: {},
    MIC_READY: { type: "final" },
  },
});
