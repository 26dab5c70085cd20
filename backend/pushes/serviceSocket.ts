/**
 * The socket host. "/" brings pushes to signed-in users. "/push" stands in for the push service of phones in a
 * browser, which choose their registration tokens themselves.
 */
import type { WebSocket } from "ws";
import { authenticate } from "../accounts/accounts";
import type { Parts } from "../parts";
import { notFound } from "../server/answers";
import { Refusal } from "../server/refusal";
import type { Service } from "../server/service";
import { acceptSocket, MOST_WAITING } from "../server/sockets";

const KEEP_ALIVE = 5000;
/** Phones answer each ping at once. One that has missed several is gone. */
const SILENCE = 20_000;

/** Closes a silent phone's socket, before unsent messages fill the memory. Returns a check for silence. */
const watchLine = (line: WebSocket, giveSign: () => void) => {
  let heardAt = Date.now();
  const isSilent = () => Date.now() - heardAt > SILENCE;
  for (const answer of ["message", "pong"]) line.on(answer, () => (heardAt = Date.now()));
  const timer = setInterval(() => {
    if (isSilent() || line.bufferedAmount > MOST_WAITING) line.terminate();
    else giveSign();
  }, KEEP_ALIVE);
  line.once("close", () => clearInterval(timer));
  return isSilent;
};

export const createSocketHost = (parts: Parts): Service => ({
  upgrade: async (request, socket, head, url) => {
    if (url.pathname === "/push") {
      const pushToken = url.searchParams.get("token") ?? "";
      if (pushToken.length < 16) throw new Refusal("PUSH_TOKEN_INVALID", { status: 401 });
      const line = await acceptSocket(request, socket, head);
      parts.pushes.connectPhone(pushToken, line);
      watchLine(line, () => line.ping());
      return;
    }
    if (url.pathname !== "/") throw notFound(url.pathname);
    const { user, deviceId } = await authenticate(parts, url.searchParams.get("token") ?? "");
    const accepted = await acceptSocket(request, socket, head);
    parts.pushes.connectUser(user.id, deviceId, accepted);

    const letGo = parts.presence.holdSocket(user.id);
    let tick = 0;
    const isSilent = watchLine(accepted, () => {
      const active = parts.store.state.users.find(({ id }) => id === user.id)?.activeDeviceId;
      if (active !== deviceId) accepted.terminate();
      else accepted.send(JSON.stringify({ type: "KEEP_ALIVE", tick: ++tick }));
    });
    accepted.once("close", () => letGo(!isSilent()));
  },
});
