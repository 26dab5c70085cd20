/** The open sockets of phones that are in a room or being called into one. */
import { MOST_WAITING } from "../server/sockets";
import type { LineSocket } from "./dataChannel";

export type Line = {
  roomId: number;
  userId: number;
  /** A new one for each entry into the room. A phone that only lost its connection comes back with the same token. */
  token: string;
  socket: LineSocket;
  heardAt: number;
  mayChooseGame: () => boolean;
};

export type Lines = {
  get: (roomId: number, userId: number) => Line | undefined;
  inRoom: (roomId: number) => Line[];
  all: () => Line[];
  /** Returns the line that it replaces. */
  put: (line: Line) => Line | undefined;
  /** False if the line was already replaced or removed. */
  remove: (line: Line) => boolean;
};

export const createLines = (): Lines => {
  const lines = new Map<string, Line>();
  const keyOf = (roomId: number, userId: number) => `${roomId}-${userId}`;
  const all = () => [...lines.values()];

  return {
    get: (roomId, userId) => lines.get(keyOf(roomId, userId)),
    inRoom: (roomId) => all().filter((line) => line.roomId === roomId),
    all,
    put: (line) => {
      const key = keyOf(line.roomId, line.userId);
      const replaced = lines.get(key);
      lines.set(key, line);
      return replaced;
    },
    remove: (line) => {
      const key = keyOf(line.roomId, line.userId);
      return lines.get(key) === line && lines.delete(key);
    },
  };
};

export const send = ({ socket }: Line, message: { type: string; [field: string]: unknown }) => {
  if (socket.readyState !== socket.OPEN) return;
  if (socket.bufferedAmount > MOST_WAITING) socket.terminate();
  else socket.send(JSON.stringify(message));
};
