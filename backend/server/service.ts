import type { IncomingMessage, ServerResponse } from "node:http";
import type { Duplex } from "node:stream";

/** Answers the calls to one host name. */
export type Service = {
  /** An error that it throws becomes the answer: a `Refusal` as it is, anything else as an unknown error. */
  request?: (request: IncomingMessage, response: ServerResponse, url: URL) => void | Promise<void>;
  /** For web sockets. An error that it throws refuses the socket. */
  upgrade?: (request: IncomingMessage, socket: Duplex, head: Buffer, url: URL) => void | Promise<void>;
  close?: () => void | Promise<void>;
};
