/** Guards and actions of the user-room machine; its states stand in `userRoomMachine.ts`. */
import { assertEvent, assign, setup, type AnyActorRef } from "xstate";
import type { LogCategory } from "@/logging/logAnything";
import { callKeepMachine } from "../callKeep/callKeepMachine";
import type { CallKeepEvent } from "../callKeep/callKeepTypes";
import { startMonitor, type Monitor } from "../dependencies/startMonitor";
import { stateStringsOf } from "../dependencies/stateStrings";
import { roomMachine } from "../room/roomMachine";
import type { RoomEvent } from "../room/roomTypes";
import { openRoomSocket, roomInput } from "./enterRoom";
import { extractRoommateInfoWithStatusFromRoomActor } from "./roommateInfo";
import type { RoomActor, UserRoomContext, UserRoomEvent, UserRoomInput } from "./userRoomTypes";

/**
 * The part of XState's action arguments that the loggers read.
 */
type Scope = { context: UserRoomContext; event: UserRoomEvent };

/**
 * Builds an action that logs the event under a fixed category and message. The log function is
 * taken from the context when the action runs.
 */
const logs =
  (category: LogCategory, msg: string) =>
  ({ context, event }: Scope) =>
    context.log({ category, msg, event });

/**
 * An ended room stays in the context, so its presence alone does not mean that it can take events.
 * Without a room the comparison is with undefined and gives false.
 */
const isOpen = (roomActor?: RoomActor): roomActor is RoomActor =>
  roomActor?.getSnapshot().status === "active";

/**
 * Does nothing as long as the call-keep machine has not been spawned.
 */
const tellCallKeep = ({ callKeepActor }: UserRoomContext, event: CallKeepEvent) => callKeepActor?.send(event);

/**
 * Reads the people from the room's snapshot at this moment. Without a room it gives an empty list
 * and null.
 */
const peopleOf = ({ roomActor }: UserRoomContext) => ({
  roommates: extractRoommateInfoWithStatusFromRoomActor(roomActor),
  addedByUserId: roomActor?.getSnapshot().context.addedByUserId ?? null,
});

/**
 * Passes each later snapshot of a machine to its monitor, and stops the monitor when the machine
 * completes or fails.
 */
const watch = (actor: AnyActorRef, monitor: Monitor, fields: () => Record<string, unknown> = () => ({})) =>
  actor.subscribe({
    // `fields` is called anew for each change, so it may return values that vary over time.
    next: ({ value }) => monitor.handleChange(stateStringsOf(value), fields()),
    complete: monitor.stop,
    error: monitor.stop,
  });

/**
 * The names declared here are the ones that `userRoomMachine.ts` uses as strings. `types` is an
 * empty object at run time and only carries the TypeScript types.
 */
export const userRoomSetup = setup({
  types: {} as { context: UserRoomContext; events: UserRoomEvent; input: UserRoomInput },
  actors: { callKeep: callKeepMachine, room: roomMachine },

  guards: {
    // Nothing clears `callKeepActor`, so this holds only until the first spawn.
    callKeepActorNotSpawned: ({ context }) => !context.callKeepActor,
    hasRoomActor: ({ context }) => isOpen(context.roomActor),
    // Recognises events that come too late for the latest room. If room 7 has ended, an event with
    // `roomId` 7 passes and one with 8 does not. Signaling data passes without a comparison of
    // ids. While the room is active, or before the first room, the answer is false.
    isRoomEventAfterRoomEnd: ({ context, event }) => {
      const room = context.roomActor?.getSnapshot();
      if (!room || room.status === "active") return false;
      return (
        event.type === "onSignalingDataReceived" ||
        ("roomId" in event && event.roomId === room.context.roomId)
      );
    },
    // Matches `xstate.done.actor.roomActor` and `xstate.snapshot.callKeepActor`, for example, but
    // not `xstate.error.actor.roomActor`.
    isChildNotice: ({ event }) => /^xstate\.(done|snapshot)\./.test(event.type),
  },

  actions: {
    spawnCallKeepMachine: assign({
      // `syncSnapshot` makes the child send an `xstate.snapshot.` event on each change.
      // `isChildNotice` catches these, and `renewSnapshot` answers them.
      callKeepActor: ({ context: { log, callKeepMessages, callKeepController }, spawn }) =>
        spawn("callKeep", {
          id: "callKeepActor",
          syncSnapshot: true,
          input: { log, messages: callKeepMessages, controller: callKeepController },
        }),
    }),
    spawnRoomMachine: assign({
      roomActor: ({ context, event, spawn, self }) => {
        // Narrows the type of the event, and throws if the action is ever attached to another
        // event.
        assertEvent(event, ["onJoinRoom", "onJoinSoloRoom", "onIncomingCall"]);
        // The socket has to come first, because it is part of the room's input.
        const { socket, err } = openRoomSocket(context, event);
        const room = spawn("room", {
          id: "roomActor",
          syncSnapshot: true,
          input: roomInput(context, event, self, socket),
        });
        // The room is spawned even without a working socket, since the machine goes to IN_ROOM in
        // any case and needs a room that can report its end. The event waits in the room's mailbox
        // until the room has started.
        if (err) room.send({ type: "onUnexpectedRoomEnd", err, roomId: event.roomId });
        return room;
      },
    }),
    /** Makes a new snapshot, so that atoms which read a child machine through this one are updated. */
    renewSnapshot: assign({}),

    // Must come after `spawnCallKeepMachine` in the list of actions, or it throws. At the start of
    // the machine the event carries no room, so `roomId` is null.
    startCallKeepMonitor: ({ context: { callKeepActor, stateLog }, event }) => {
      if (!callKeepActor) throw new Error("callKeepActor is not defined");
      const monitor = startMonitor({
        log: stateLog,
        name: "CALL_KEEP_STATE_MACHINE_MONITOR",
        roomId: "roomId" in event ? event.roomId : null,
        startingState: "INITIALIZING",
        sendingStates: ["INCOMING_CALL", "READY", "MATCHING", "FRIEND_ROOM", "STOPPING"],
      });
      watch(callKeepActor, monitor);
    },
    // Must come after `spawnRoomMachine`. The room's id and join type are read once here and sent
    // unchanged with each later state.
    startRoomMonitor: ({ context: { roomActor, stateLog } }) => {
      if (!roomActor) throw new Error("roomActor is not defined");
      const { roomId, joinType: roomJoinType } = roomActor.getSnapshot().context;
      const monitor = startMonitor({
        log: stateLog,
        name: "ROOM_STATE_MACHINE_MONITOR",
        roomId,
        roomJoinType,
        startingState: "ACCEPTING",
        sendingStates: ["ACCEPTING", "GETTING_AUDIO", "IN_ROOM", "ENDED_UNEXPECTEDLY", "LEFT_ROOM"],
      });
      watch(roomActor, monitor, () => ({ roomId, roomJoinType }));
    },

    // Drops the event if there is no room or the room has ended. The cast has no effect at run
    // time, so attach this action only to events that the room machine knows.
    forwardToRoomActor: ({ context: { roomActor }, event }) => {
      if (isOpen(roomActor)) roomActor.send(event as RoomEvent);
    },
    // Sends one `onRoommateAdded` for each roommate, in the order of the event; an empty list
    // sends none. A solo entry has no `roommates`, so this action would throw there.
    sendRoommates: ({ context: { roomActor }, event }) => {
      assertEvent(event, ["onJoinRoom", "onIncomingCall"]);
      for (const roommate of event.roommates) roomActor?.send({ type: "onRoommateAdded", ...roommate });
    },

    // The event goes on unchanged. The cast checks nothing, so call keep must know each event type
    // that uses this action.
    forwardToCallKeepActor: ({ context, event }) => tellCallKeep(context, event as CallKeepEvent),
    notifyCallKeepIncomingCall: ({ context, event }) => {
      assertEvent(event, "onIncomingCall");
      const { type, callKeepInfo, roommates, addedByUserId } = event;
      // The fields are picked one by one, so the rest of the entry event, such as `roomSocketUrl`,
      // is not handed to call keep.
      tellCallKeep(context, { type, callKeepInfo, roommates, addedByUserId });
    },
    notifyCallKeepJoinRoom: ({ context, event }) => {
      assertEvent(event, ["onJoinRoom", "onJoinSoloRoom"]);
      // A solo entry names no people, so they are read from the room. That must be the new room,
      // which is why `spawnRoomMachine` comes earlier in the list of actions.
      const { roommates, addedByUserId } = "roommates" in event ? event : peopleOf(context);
      const { callKeepInfo } = event;
      tellCallKeep(context, { type: "onJoinRoom", callKeepInfo, roommates, addedByUserId });
    },
    notifyCallKeepStartMatching: ({ context, event }) => {
      assertEvent(event, "onStartWaitingForMatch");
      // Call keep knows this event under another type, `onStartMatching`.
      tellCallKeep(context, { type: "onStartMatching", callKeepInfo: event.callKeepInfo });
    },
    // Leaving a room sends this twice: at `onLeaveRoom`, and again when the room reports its end.
    // The receiver must therefore accept a repeat.
    notifyCallKeepEndRoom: ({ context }) => tellCallKeep(context, { type: "onRoomEnded" }),
    notifyCallKeepRoommateAdded: ({ context, event }) => {
      assertEvent(event, ["onRoommateAdded", "onRoommateReadyToConnect"]);
      const { roommates, addedByUserId } = peopleOf(context);
      const { roommateId, displayName, avatar } = event;
      // The event is forwarded to the room before this action runs, but the room may or may not
      // list the roommate by now. Both cases must give one entry.
      const isListed = roommates.some((roommate) => roommate.roommateId === roommateId);
      const added = {
        roommateId,
        displayName,
        avatar,
        connectionStatus: "CONNECTING" as const,
        playerId: null,
        roommateMuted: false,
      };
      // With roommates 4 and 9 listed, adding 9 leaves the list as it is, and adding 12 gives 4, 9
      // and 12, the last one as "CONNECTING".
      const everybody = isListed ? roommates : [...roommates, added];
      tellCallKeep(context, { type: "onRoommateChange", roommates: everybody, addedByUserId });
    },
    notifyCallKeepRoommateLeft: ({ context, event }) => {
      assertEvent(event, "onRoommateLeave");
      const { roommates, addedByUserId } = peopleOf(context);
      // Takes out the leaver even if the room still lists them: 4 and 9 become 4 when 9 leaves.
      const others = roommates.filter(({ roommateId }) => roommateId !== event.roommateId);
      tellCallKeep(context, { type: "onRoommateChange", roommates: others, addedByUserId });
    },
    notifyCallKeepAppStateChange: ({ context, event }) => {
      assertEvent(event, "onAppStateChange");
      // The people are added on top of the event, so call keep gets the app's new state and the
      // current roommates in one message.
      tellCallKeep(context, { ...event, ...peopleOf(context) });
    },

    notifyFeedbackNeeded: ({ context, event }) => {
      assertEvent(event, "onRoomEndedFeedbackRequired");
      // Takes `type` off, so the handler gets only the data of the request.
      const { type: _, ...request } = event;
      context.notificationHandler.handleFeedbackNeeded(request);
    },

    logMatchingError: logs("UNKNOWN_EVENT", "MATCHING_ERROR"),
    // Spreading `false` adds nothing, so the ids appear in the log entry only if the event has
    // them. A `roomId` of null is left out too.
    logRoomEventAfterRoomEnd: ({ context, event }) =>
      context.log({
        category: "INFO",
        msg: "ROOM_EVENT_AFTER_ROOM_END",
        ...("roomId" in event && event.roomId !== null && { roomId: event.roomId }),
        ...("roommateId" in event && { roommateId: event.roommateId }),
        event,
      }),
    logUnhandledEvent: logs("UNKNOWN_EVENT", "UNHANDLED_USER_ROOM_EVENT"),
  },
});
