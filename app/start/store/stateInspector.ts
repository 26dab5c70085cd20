import type { Middleware } from "redux";
import { redact } from "@/logging/redact";

/** Sends each action and the state after it, as JSON texts, to any web socket server at port 8081 of the host. */
export const connectStateInspector = (host: string): Middleware => {
  const socket = new WebSocket(`ws://${host}:8081`);
  const tell = (message: { action?: unknown; state: unknown }) => {
    if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify(redact(message)));
  };
  return ({ getState }) => {
    socket.onopen = () => tell({ state: getState() });
    return (next) => (action) => {
      const result = next(action);
      tell({ action, state: getState() });
      return result;
    };
  };
};
