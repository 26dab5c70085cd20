import type { Natives } from "../natives";

/** What a request or a socket hears: an answer, or why there is none. */
export type Answer = {
  error?: string;
  url: string;
  status: number;
  statusText: string;
  headers: [string, string][];
  body: Uint8Array;
};

export type Request = {
  url: string;
  method: string;
  headers: [string, string][];
  body?: Uint8Array | string | null;
};

export type SocketNews =
  | { event: "websocketOpen"; protocol: string }
  | { event: "websocketMessage"; type: "text"; data: string }
  | { event: "websocketMessage"; type: "binary"; data: string }
  | { event: "websocketFailed"; message: string }
  | { event: "websocketClosed"; code: number; reason: string };

export type Socket = { send: (data: string, isBase64?: boolean) => void; close: (code?: number) => void };

/** One of the phone's two script engines, as the other one reaches it. */
export type Engine = {
  /** Calls a function that was handed over, some time later. */
  call: (task: object, words?: object) => void;
  /** Calls it at once, and hands its result back. */
  callNow: (task: object) => object;
};

/** Everything that the code in this folder gets from Node.js; it runs in the engines, with their objects. */
export type Outside = {
  platform: "android" | "ios";
  manifest: Record<string, unknown>;
  natives: Natives;
  /** What lasts until the app is deleted. */
  kept: Map<string, string>;
  now: () => number;
  setTimeout: (task: () => void, delay: number) => number;
  setInterval: (task: () => void, delay: number) => number;
  clearTimer: (id: number) => void;
  atob: (text: string) => string;
  btoa: (text: string) => string;
  encode: (text: string) => Uint8Array;
  /** Gives a function that ends the request. */
  fetch: (request: Request, hear: (answer: Answer) => void) => () => void;
  openSocket: (url: string, protocols: string[], hear: (news: SocketNews) => void) => Socket;
  /** The push service reaches the phone by this address from now on. */
  listenForPushes: (token: string, hear: (data: string) => void) => void;
  fail: (message: string, stack: string) => void;
  /** What worklets take from one engine to the other. */
  handedOver: WeakMap<object, unknown>;
  engines: { app?: Engine; ui?: Engine };
  /** What animations have made of the views' own props, by tag. */
  animated: Map<number, Record<string, unknown>>;
  /** Calls between phones: who is reached under which address. */
  lines: Map<string, unknown>;
};

const scope = globalThis as unknown as { outside?: Outside };
const { natives, manifest, ...rest } = scope.outside!;
delete scope.outside;
/** What comes from outside can do what Node.js can. The app gets copies, which know only this engine. */
const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));
export const outside: Outside = { ...rest, natives: copy(natives), manifest: copy(manifest) };
