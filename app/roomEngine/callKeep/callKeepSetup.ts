/** Guards, actions and tasks of the call display; its states begin in `callKeepMachine.ts`. */
import { assertEvent, assign, forwardTo, raise, setup } from "xstate";
import type {
  CallKeepContext,
  CallKeepController,
  CallKeepEvent,
  CallKeepInput,
  Display,
} from "./callKeepTypes";
import { displayTask } from "./displayTask";
import { microphoneAccessMachine, type MicrophoneAccessInput } from "./microphoneAccessMachine";

type Scope = { context: CallKeepContext; event: CallKeepEvent };

export const callKeepSetup = setup({
  types: {} as { context: CallKeepContext; events: CallKeepEvent; input: CallKeepInput },
  actors: { display: displayTask, microphoneAccess: microphoneAccessMachine },

  guards: {
    hasPendingEvent: ({ context }) => context.pendingEvent !== undefined,
    isInForeground: ({ event }) => event.type === "onAppStateChange" && event.nextAppState === "active",
    /** The others left before the room was on display. */
    isLeftAlone: ({ context }) => context.isAlone && !context.inSoloRoom,
    /** The user left the app before the room was on display. */
    isAloneUnseen: ({ context: { isAlone, stayInRoomAlone, controller } }) =>
      isAlone && !stayInRoomAlone && !controller.isAppSeen(),
    isUnlocked: ({ event }) => event.type === "onRoomLockStatusChange" && event.unlocked,
    shouldPromptAloneInRoom: ({ context: { inSoloRoom, stayInRoomAlone }, event }) => {
      assertEvent(event, ["onRoommateChange", "onAppStateChange"]);
      if (event.type === "onAppStateChange" && (stayInRoomAlone || event.nextAppState === "active"))
        return false;
      return event.roommates.length === 0 && !(inSoloRoom && stayInRoomAlone);
    },
    /** Ignores the library's own events about finished states and tasks. */
    shouldLogUnhandledEvent: ({ event }) => !event.type.startsWith("xstate.done."),
  },

  actions: {
    savePendingEvent: assign(({ event }) => ({ pendingEvent: event })),
    clearPendingEvent: assign({ pendingEvent: undefined }),
    redeliverPendingEvent: raise(({ context }) => context.pendingEvent!),

    saveCallKeepInfo: assign(({ event }) =>
      "callKeepInfo" in event ? { callKeepInfo: event.callKeepInfo } : {},
    ),
    saveDisplayName: assign(({ context, event }) => {
      const { roommates = [], addedByUserId = null } = "roommates" in event ? event : {};
      const isAdder = ({ roommateId }: { roommateId: number }) => roommateId === addedByUserId;
      const adderFirst = [...roommates.filter(isAdder), ...roommates.filter((each) => !isAdder(each))];
      return { callKeepDisplayName: context.messages.getCallKeepDisplayName(adderFirst) };
    }),
    saveIsSoloRoom: assign(({ context, event }) => {
      const isAlone = "roommates" in event && event.roommates.length === 0;
      return {
        isAlone,
        inSoloRoom: context.inSoloRoom && isAlone,
        stayInRoomAlone: context.stayInRoomAlone && isAlone,
      };
    }),
    saveDoStayAloneInRoom: assign(({ event }) =>
      event.type === "onRoomLockStatusChange" && !event.unlocked
        ? { stayInRoomAlone: false }
        : { stayInRoomAlone: true, startEndRoomTimerAt: undefined },
    ),
    saveStartTimerAt: assign({ startTimerAt: () => new Date() }),
    saveStartEndRoomTimerAt: assign({ startEndRoomTimerAt: () => new Date() }),
    clearStartEndRoomTimerAt: assign({ startEndRoomTimerAt: undefined }),
    resetRoomInfo: assign({
      callKeepInfo: undefined,
      callKeepDisplayName: undefined,
      startTimerAt: undefined,
      startEndRoomTimerAt: undefined,
      isAlone: true,
      inSoloRoom: true,
      stayInRoomAlone: false,
    }),

    updateDisplayAnswerIncomingCall: ({ context }) =>
      context.controller.answerIncomingCall(context.callKeepInfo!),
    endRoomFromTimeout: ({ context }) => context.controller.endRoomFromTimeout(),
    forwardToMicrophoneMachine: forwardTo("microphoneAccess"),
    logUnhandledEvent: ({ context, event }) =>
      context.log({ category: "UNKNOWN_EVENT", msg: "UNHANDLED_CALL_KEEP_EVENT", event }),
  },
});

/** These fields are set before any state that shows a call. */
const callOf = ({ callKeepInfo, callKeepDisplayName, startTimerAt }: CallKeepContext) => ({
  callKeepInfo: callKeepInfo!,
  callKeepDisplayName: callKeepDisplayName!,
  startTimerAt: startTimerAt!,
});

export const asks = (request: (controller: CallKeepController, scope: Scope) => Promise<void>) => ({
  src: "display" as const,
  input: (scope: Scope) => ({
    log: scope.context.log,
    request: () => request(scope.context.controller, scope),
  }),
});

type DisplayName = {
  [Name in keyof CallKeepController]: CallKeepController[Name] extends Display ? Name : never;
}[keyof CallKeepController];

/** Updates the call that is on display. */
export const shows = (name: DisplayName) =>
  asks((controller, { context }) => {
    const { callKeepInfo, callKeepDisplayName, startTimerAt } = callOf(context);
    return controller[name](callKeepInfo, callKeepDisplayName, startTimerAt);
  });

export const showsMute = asks((controller, { context, event }) => {
  assertEvent(event, "onSetMute");
  const { callKeepInfo, callKeepDisplayName, startTimerAt } = callOf(context);
  return controller.updateDisplaySetMute(callKeepInfo, callKeepDisplayName, startTimerAt, event.muted);
});

export const waitsForMicrophone = (
  waitingAction: MicrophoneAccessInput["waitingAction"],
  getMessage: (context: CallKeepContext) => string,
) => ({
  id: "microphoneAccess",
  src: "microphoneAccess" as const,
  input: ({ context }: Scope): MicrophoneAccessInput => ({
    log: context.log,
    controller: context.controller,
    waitingMessage: getMessage(context),
    waitingAction,
    ...callOf(context),
  }),
});
