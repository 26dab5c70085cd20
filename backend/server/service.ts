import type { IncomingMessage, ServerResponse } from "node:http";
import type { Duplex } from "node:stream";

/** What stands behind one host name. */
export type Service = {
  /** What it throws becomes the answer: a `Refusal` as it is, anything else as an unknown error. */
  request?: (request: IncomingMessage, response: ServerResponse, url: URL) => void | Promise<void>;
  /** For web sockets; what it throws refuses the socket. */
  upgrade?: (request: IncomingMessage, socket: Duplex, head: Buffer, url: URL) => void | Promise<void>;
  close?: () => void | Promise<void>;
};
