/**
 * The socket host: "/" carries pushes to signed-in users; "/push" plays the push service for phones in a
 * browser, each known by the registration token that it drew for itself.
 */
import { authenticate } from "../accounts/accounts";
import type { Parts } from "../parts";
import { notFound } from "../server/answers";
import { Refusal } from "../server/refusal";
import type { Service } from "../server/service";
import { acceptSocket } from "../server/sockets";

const KEEP_ALIVE = 5000;
/** Phones answer each sign of life at once; who misses a few is gone. */
const SILENCE = 20_000;

export const createSocketHost = (parts: Parts): Service => ({
  upgrade: async (request, socket, head, url) => {
    if (url.pathname === "/push") {
      const pushToken = url.searchParams.get("token") ?? "";
      if (pushToken.length < 16) throw new Refusal("PUSH_TOKEN_INVALID", { status: 401 });
      parts.pushes.connectPhone(pushToken, await acceptSocket(request, socket, head));
      return;
    }
    if (url.pathname !== "/") throw notFound(url.pathname);
    const { user, deviceId } = await authenticate(parts, url.searchParams.get("token") ?? "");
    const accepted = await acceptSocket(request, socket, head);
    parts.pushes.connectUser(user.id, deviceId, accepted);

    const letGo = parts.presence.holdSocket(user.id);
    let tick = 0;
    let heardAt = Date.now();
    accepted.on("message", () => (heardAt = Date.now()));
    const timer = setInterval(() => {
      const active = parts.store.state.users.find(({ id }) => id === user.id)?.activeDeviceId;
      if (active !== deviceId || Date.now() - heardAt > SILENCE) accepted.terminate();
      else accepted.send(JSON.stringify({ type: "KEEP_ALIVE", tick: ++tick }));
    }, KEEP_ALIVE);
    accepted.once("close", () => {
      clearInterval(timer);
      letGo();
    });
  },
});
