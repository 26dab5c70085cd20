/** Carries out what a game asks of the app, and logs what it reports. */
import { alertErr, createAlert } from "@/alerts/createAlert";
import { getClipboardText, setClipboardText } from "@/platform/clipboard";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import type { GameCommand, GameEvent } from "../protocol/messages";
import type { GameLog } from "../useGameLogger";
import { readForGame, storeForGame } from "./gameStorage";
import { openExternalApp } from "./openExternalApp";

/**
 * What is known of the current game, and the ways back to it and to the room around it.
 */
export type GameAnswers = {
  gameId: number;
  /** Undefined while the game's record cannot be read. */
  gameType: "EXTERNAL" | "MULTIPLAYER" | undefined;
  roomType: "FRIEND" | "MATCHING" | null;
  log: GameLog;
  /** Milliseconds since the game began to load. */
  getLoadDuration: () => number;
  /** False when a game has opened too much lately: the user must be able to reach the room's own buttons. */
  mayInterrupt: () => boolean;
  reply: (command: GameCommand) => void;
  onGameFailed: () => void;
  onGameDecidedToShow: () => void;
};

const isExternal = ({ gameType }: GameAnswers) => gameType === "EXTERNAL";

/**
 * A type that is still undefined is refused as well. The error ends in the log of `answerGame`,
 * and the game gets no reply.
 */
const needExternal = (answers: GameAnswers) => {
  if (!isExternal(answers)) throw new Error("Not allowed");
};

/**
 * A refusal is logged twice: here with the type that was found, and again when `answerGame`
 * catches the error.
 */
const needExternalLoudly = (answers: GameAnswers, logInfo: object | undefined) => {
  const { log, gameType } = answers;
  if (!isExternal(answers)) log("error", { msg: "GAME_TYPE_MISSING", info: { ...logInfo, gameType } });
  needExternal(answers);
};

/** Events that open something above the room. */
const interruptions: GameEvent["type"][] = [
  "OPEN_EXTERNAL_APP",
  "CLIPBOARD_WRITE_REQ",
  // An iPhone asks for permission each time.
  "CLIPBOARD_READ_REQ",
  "SHOW_INVITE_SHEET",
  "SHOW_SHARE_IMAGE",
];

/** Logs what games report about themselves. */
const writeDown = (event: GameEvent, { log, getLoadDuration }: GameAnswers) => {
  // Events without a case here, such as the storage requests, are not logged.
  switch (event.type) {
    case "INIT": {
      // The game's own `logInfo` comes first, so it cannot replace the version or the duration.
      const info = { ...event.logInfo, sdkVersion: event.version, duration: Math.round(getLoadDuration()) };
      return log("info", { action: "GAME_LOAD", msg: "SUCCESS", info });
    }
    case "INFO":
      return log("info", {
        action: "GAME_INFO",
        msg: event.msg,
        info: { ...event.logInfo, data: event.data },
      });
    case "ERR":
      return log("error", {
        msg: event.msg,
        info: { ...event.logInfo, errInfo: event.errInfo },
        err: { msg: event.err, stack: event.stack },
      });
    case "WINDOW_ERR":
      return log("error", { msg: "WINDOW_ERR", info: event.logInfo, err: event.err });
    case "WARNING":
      return log("warn", {
        msg: "SDK_WARNING",
        info: { ...event.logInfo, data: event.data },
        err: { msg: event.msg },
      });
    case "WINDOW_ALERT":
      return log("error", { msg: "WINDOW_ALERT", info: event.logInfo, err: { msg: event.message } });
  }
};

/**
 * Each reply carries the `reqId` of its request, because requests are not queued and a later one
 * may be answered first.
 */
const act = async (event: GameEvent, answers: GameAnswers) => {
  const { gameId, roomType, reply, mayInterrupt, onGameFailed, onGameDecidedToShow } = answers;
  // `mayInterrupt` is asked only for events in the list, and before the game's type is checked.
  if (interruptions.includes(event.type) && !mayInterrupt()) throw new Error("Too often");
  switch (event.type) {
    case "ERR":
      return onGameFailed();
    case "OPEN_EXTERNAL_APP":
      needExternalLoudly(answers, event.logInfo);
      return openExternalApp(event);
    case "CLIPBOARD_WRITE_REQ":
      needExternalLoudly(answers, event.logInfo);
      // The alert and the reply wait for the clipboard. If writing fails, both are skipped and the
      // error goes to `answerGame`.
      await setClipboardText(event.text);
      createAlert({ mode: "SUCCESS", body: staticTr(t("Copied to clipboard")) });
      return reply({ type: "CLIPBOARD_WRITE_RES", reqId: event.reqId, success: true });
    case "CLIPBOARD_READ_REQ": {
      needExternal(answers);
      // A failed read becomes null, so the game still gets its answer.
      const text = await getClipboardText().catch(() => null);
      return reply({ type: "CLIPBOARD_READ_RES", reqId: event.reqId, text });
    }
    case "STORAGE_READ_REQ": {
      needExternal(answers);
      const value = await readForGame(gameId, event.key);
      return reply({ type: "STORAGE_READ_RES", reqId: event.reqId, value });
    }
    case "STORAGE_WRITE_REQ": {
      needExternal(answers);
      const success = await storeForGame(gameId, event.key, event.value);
      return reply({ type: "STORAGE_WRITE_RES", reqId: event.reqId, success });
    }
    case "SHOW_GAME_OVER_POP_UP":
      return onGameDecidedToShow();
    case "SHOW_INVITE_SHEET":
      // A room type of null is treated like FRIEND.
      return navigate(roomType === "MATCHING" ? "INVITE_DISABLED_POP_UP" : "INVITE_FRIENDS_TO_ROOM");
    case "SHOW_SHARE_IMAGE": {
      const { img } = event;
      // The type of an event is only asserted when its text is decoded, so the value is checked
      // here. A missing or empty image, or one that is no string, leads to the alert.
      if (img && typeof img === "string")
        return navigate("ROOM_GAME_SHARE", { gameId, shareSource: "GAME_SDK", img });
      alertErr(staticTr(t("Something went wrong")));
    }
  }
};

/**
 * Logging comes first and applies to any page, while acting is only for the current game. An ERR
 * from an earlier page is therefore written down but does not make this game fail. Errors from
 * both steps are caught and logged, so callers need not handle a refused request.
 */
export const answerGame = async (event: GameEvent, answers: GameAnswers): Promise<void> => {
  try {
    writeDown(event, answers);
    if (event.gameId === answers.gameId) await act(event, answers);
  } catch (err) {
    // Not every kind of event has this field, hence the wider type; it is undefined for the
    // others.
    const { logInfo } = event as { logInfo?: object };
    answers.log("error", { msg: "ON_GAME_TO_CLIENT_PAYLOAD", info: logInfo, err });
  }
};
