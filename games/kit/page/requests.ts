/** What a game may ask of the phone. Only games of the type "EXTERNAL" get an answer. */
import { gameId, tellApp, type Command } from "./app";

/** The app says nothing at all to what it refuses, as it does to everybody before it has read the game's type. */
const PATIENCE = 3000;

const waiting = new Map<number, (reply: Command | null) => void>();
let lastId = 0;

export const receiveReply = (command: Command) => {
  const { reqId } = command;
  if (typeof reqId === "number") waiting.get(reqId)?.(command);
};

const ask = (send: (reqId: number) => void) =>
  new Promise<Command | null>((resolve) => {
    const reqId = ++lastId;
    const settle = (reply: Command | null) => {
      clearTimeout(timer);
      waiting.delete(reqId);
      resolve(reply);
    };
    const timer = setTimeout(() => settle(null), PATIENCE);
    waiting.set(reqId, settle);
    send(reqId);
  });

const textOf = (value: unknown) => (typeof value === "string" ? value : null);

/** Null when nothing is stored. */
export const readStored = async (key: string) => {
  let reply: Command | null = null;
  for (let tries = 0; !reply && tries < 3; tries++)
    reply = await ask((reqId) => tellApp({ type: "STORAGE_READ_REQ", reqId, key }));
  return textOf(reply?.value);
};

export const store = async (key: string, value: string) =>
  (await ask((reqId) => tellApp({ type: "STORAGE_WRITE_REQ", reqId, key, value })))?.success === true;

export const readClipboard = async () =>
  textOf((await ask((reqId) => tellApp({ type: "CLIPBOARD_READ_REQ", reqId })))?.text);

export const copy = async (text: string) =>
  (await ask((reqId) => tellApp({ type: "CLIPBOARD_WRITE_REQ", reqId, text, logInfo: { gameId } })))
    ?.success === true;
