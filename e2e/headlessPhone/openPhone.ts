/**
 * A phone without a phone: the app's bundle runs on Node.js as in the phones' own script engine, and `native/` plays the
 * native side. It shows what browsers hide: a function that the engine lacks, a native module that is not there, a
 * function called on the wrong thread. Nothing has a size here, nothing moves or sounds.
 */
import { setTimeout as wait } from "node:timers/promises";
import type { InstalledApp } from "./installApp";
import type { Outside } from "./native/outside";
import { namePlaces } from "./places";
import { startApp } from "./startApp";

const PATIENCE = 30_000;
const INDENT = "\n    ";

/** Who hears of an error, by the bundle that it happened in. */
const listeners = new Map<string, Outside["fail"]>();
// A phone stays silent about these, and what was pressed does nothing.
process.on("unhandledRejection", (err) => {
  const { message, stack = "" } = err as Error;
  const [, fail] = [...listeners].find(([file]) => stack.includes(file)) ?? [];
  if (!fail) throw err;
  fail(`nobody handles: ${message}`, stack);
});

/** A new phone with the app on it, opened. */
export const openPhone = (app: InstalledApp) => {
  const { platform } = app;
  const kept: Outside["kept"] = new Map();
  const troubles: string[] = [];
  const fail: Outside["fail"] = (message, stack) => {
    const lines = [message, ...namePlaces(stack, app.file)];
    // What fails in one picture fails again in the next.
    if (!troubles.some((trouble) => trouble.startsWith(lines.slice(0, 2).join(INDENT))))
      troubles.push(lines.join(INDENT));
  };
  listeners.set(app.file, fail);
  let running = startApp(app, kept, fail);

  /** Tries until it works. Nobody waits for an app that has failed. */
  const until = async (isDone: () => boolean, complaint: string) => {
    for (const end = Date.now() + PATIENCE; !isDone(); await wait(50)) {
      if (troubles.length) throw new Error(`The app has failed on the ${platform} phone`);
      if (Date.now() > end)
        throw new Error(`The ${platform} phone ${complaint}. It shows: ${running.readScreen().join(" · ")}`);
    }
  };

  return {
    platform,
    /** Errors with their places in the source. Most would have closed the app. */
    troubles,
    /** Texts, fields in brackets, and in parentheses the names of what shows no text. */
    read: () => running.readScreen(),
    see: (name: string) => until(() => running.shows(name), `does not show "${name}"`),
    seeNoMore: (name: string) => until(() => !running.shows(name), `still shows "${name}"`),
    press: async (name: string) => {
      await until(() => running.press(name), `has no "${name}" to press`);
      // A finger takes its time to the next button.
      await wait(100);
    },
    type: (text: string, field: string) => until(() => running.type(text, field), `has no field "${field}"`),
    /** Until the app has sent these words to the server. */
    untilAsked: (words: string) =>
      until(() => running.hasAsked(words), `does not ask the server for "${words}"`),
    /** An iPhone's own call screen, which lies over any app. */
    isRinging: () => running.isRinging(),
    answerCall: () => until(() => running.pressCallButton("answered"), "has no call to answer"),
    endCall: () => until(() => running.pressCallButton("ended"), "has no call to end"),
    /** The app goes to the background. */
    putAway: () => running.setAppState("background"),
    /** Whether the phone has a line to anywhere, until the app starts again. */
    setOnline: (isOnline: boolean) => running.setOnline(isOnline),
    /** Closes the app and opens it again. */
    restart: () => {
      running.close();
      running = startApp(app, kept, fail);
    },
    close: () => running.close(),
  };
};
export type Phone = ReturnType<typeof openPhone>;
