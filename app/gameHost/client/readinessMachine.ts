/** Knows whether the page has loaded, the room is connected, and the page has the current state of the round. */
import { setup } from "xstate";
import type { GameCommand, GameOverContext } from "../protocol/messages";

/** What the component that shows the game needs to know. */
export type GameHostState =
  | { state: "LOADING" }
  | { state: "PLAYING" }
  | { state: "GAME_OVER"; context: GameOverContext }
  | { state: "ERR" };

type ReadinessEvent =
  | { type: "onConnected" | "onDisconnected" | "onInit" | "onStateSync" | "onChange" | "onError" }
  | { type: "onGameOver"; context: GameOverContext };

/**
 * The machine takes these as input and keeps them unchanged as its context. What it knows is held
 * in its states alone.
 */
type Outlets = {
  tellGame: (command: GameCommand) => void;
  requestReload: () => void;
  report: (state: GameHostState) => void;
};

const readiness = setup({
  types: {} as { context: Outlets; input: Outlets; events: ReadinessEvent },
  actions: {
    // Runs on each entry to WAITING_FOR_STATE_SYNC, so the page is asked again after a lost
    // connection and after its own reload.
    REQUEST_STATE_SYNC: ({ context }) => context.tellGame({ type: "READY_TO_REQUEST_STATE_SYNC" }),
    TELL_DISCONNECTED: ({ context }) => context.tellGame({ type: "DISCONNECTED" }),
    REQUEST_RELOAD: ({ context }) => context.requestReload(),
    // Each NOT_READY state except ERR reports this, so the same state can be reported several
    // times in a row, each time as a new object.
    reportLoading: ({ context }) => context.report({ state: "LOADING" }),
    reportPlaying: ({ context }) => context.report({ state: "PLAYING" }),
    reportError: ({ context }) => context.report({ state: "ERR" }),
    reportGameOver: ({ context, event }) => {
      // The type allows any event here, so it must be narrowed before its context can be read.
      // GAME_OVER is entered only through `onGameOver`, so the report is not skipped.
      if (event.type === "onGameOver") context.report({ state: "GAME_OVER", context: event.context });
    },
  },
});

/**
 * Page and room may become ready in either order. If the room is first, the way is LOADING,
 * WAITING_FOR_INIT, WAITING_FOR_STATE_SYNC; if the page is first, DISCONNECTED stands in the
 * middle. Then `onStateSync` and `onChange`, in this order, lead to READY. The two transitions at
 * the root hold wherever a state has none of its own for that event, and an empty `{}` blocks
 * them, so a second `onDisconnected` does not tell the page again.
 */
export const readinessMachine = readiness.createMachine({
  id: "CLIENT_STATE (v10)",
  context: ({ input }) => input,
  initial: "NOT_READY",
  on: { onError: ".NOT_READY.ERR", onDisconnected: ".NOT_READY.DISCONNECTED" },
  states: {
    NOT_READY: {
      initial: "LOADING",
      states: {
        LOADING: {
          entry: "reportLoading",
          on: { onInit: "DISCONNECTED", onConnected: "WAITING_FOR_INIT" },
        },
        WAITING_FOR_INIT: {
          entry: "reportLoading",
          on: { onInit: "WAITING_FOR_STATE_SYNC", onDisconnected: "FAILED_TO_LOAD" },
        },
        FAILED_TO_LOAD: { entry: ["REQUEST_RELOAD", "reportLoading"] },
        WAITING_FOR_STATE_SYNC: {
          entry: ["REQUEST_STATE_SYNC", "reportLoading"],
          on: {
            onStateSync: "WAITING_FOR_ON_CHANGE",
            // The page has reloaded itself, so the first request is lost.
            onInit: { target: "WAITING_FOR_STATE_SYNC", reenter: true },
          },
        },
        WAITING_FOR_ON_CHANGE: {
          entry: "reportLoading",
          on: { onChange: "#CLIENT_STATE (v10).READY", onInit: "WAITING_FOR_STATE_SYNC" },
        },
        DISCONNECTED: {
          entry: ["TELL_DISCONNECTED", "reportLoading"],
          on: { onConnected: "WAITING_FOR_STATE_SYNC", onDisconnected: {} },
        },
        ERR: { entry: "reportError", on: { onError: {} } },
      },
    },
    READY: {
      initial: "PLAYING",
      states: {
        PLAYING: { entry: "reportPlaying", on: { onGameOver: "GAME_OVER" } },
        GAME_OVER: { entry: "reportGameOver", on: { onStateSync: "PLAYING" } },
      },
    },
  },
});
