/** A plain page that puts phones into a room and shows who hears whom, at "/hearing/" on the rooms' host. */
import type { ServerResponse } from "node:http";
import { join } from "node:path";
import { build } from "esbuild";
import type { Parts } from "../../parts";
import { notFound, readBodyRecord, sendJson, type JsonRecord } from "../../server/answers";
import { serveFolder } from "../../server/files";
import { Refusal } from "../../server/refusal";
import type { Service } from "../../server/service";
import type { RoomServer } from "../roomServer";

const project = join(__dirname, "../../..");

/** Bundles the engine for a browser, so that `*.web.ts` files take the place of those for phones. */
const bundlePhone = async () => {
  // With `write: false` and an inline source map, the whole bundle is one file in memory.
  const { outputFiles } = await build({
    entryPoints: [join(__dirname, "phone.ts")],
    absWorkingDir: project,
    bundle: true,
    format: "esm",
    sourcemap: "inline",
    write: false,
    logLevel: "silent",
    resolveExtensions: [".web.tsx", ".web.ts", ".tsx", ".ts", ".web.js", ".js", ".json"],
    mainFields: ["browser", "module", "main"],
    alias: { "react-native": "react-native-web" },
    loader: { ".wav": "dataurl", ".js": "jsx" },
    define: {
      "process.env": "{}",
      "process.env.NODE_ENV": '"development"',
      "process.env.EXPO_OS": '"web"',
      __DEV__: "true",
      global: "window",
    },
  });
  return outputFiles[0]?.text ?? "";
};

/**
 * Makes signaling worse on purpose: `delay` is in milliseconds and `loss` in percent. Both start
 * at 0, which lets everything through at once.
 */
export const createSignalingFaults = () => {
  const faults = { delay: 0, loss: 0 };
  return {
    set: ({ delay, loss }: JsonRecord) => {
      // A missing or unreadable value becomes 0, so a call that sets only one fault resets the
      // other.
      faults.delay = Number(delay) || 0;
      faults.loss = Number(loss) || 0;
    },
    relay: (deliver: () => void) => {
      // The random number stays below 100, so a loss of 100 drops everything, 0 drops nothing, and
      // 25 drops about a quarter.
      if (Math.random() * 100 < faults.loss) return;
      // Messages with the same delay keep their order, but after a change from 500 to 0 new ones
      // overtake those still waiting.
      if (faults.delay) setTimeout(deliver, faults.delay);
      else deliver();
    },
  };
};

type Tools = { roomServer: RoomServer; faults: ReturnType<typeof createSignalingFaults> };

export const createHearingPage = (
  { rooms, store }: Pick<Parts, "rooms" | "store">,
  { roomServer, faults }: Tools,
): Service["request"] => {
  const serve = serveFolder({ folder: __dirname });
  // Shared by everyone who uses the page, so that all of them meet in one room.
  let roomId: number | undefined;

  // The first user creates the room and the next ones enter it. Once it has ended or can't be
  // found, the next user creates another, whose id replaces the old one.
  const enter = async ({ userId }: JsonRecord) => {
    if (typeof userId !== "number" || !store.state.users.some(({ id }) => id === userId))
      throw new Refusal("USER_NOT_FOUND", { status: 404 });
    const room = roomId === undefined ? undefined : rooms.find(roomId);
    if (room && !room.endedAt) rooms.enter(room.id, userId);
    else roomId = rooms.create(userId).id;
    const entered = rooms.getCurrent(userId)!;
    const { id, lockStatus, callKeepId, callKeepUuid } = entered;
    const roomSocketUrl = await rooms.createSocketUrl(id, userId);
    return { roomId: id, lockStatus, roomSocketUrl, callKeepInfo: { callKeepId, callKeepUuid } };
  };

  // The key is the last part of the path, so a POST to "/hearing/cut" runs `cut`. An action that
  // returns nothing is answered with an empty object.
  const actions: Record<string, (body: JsonRecord) => unknown> = {
    enter,
    leave: (stay) => rooms.leave(Number(stay.roomId), Number(stay.userId)),
    cut: ({ userId }) => roomServer.cut(Number(userId)),
    faults: faults.set,
  };

  const sendScript = async (response: ServerResponse) => {
    // Bundled anew for each request, so a reload of the page picks up changed code.
    const script = await bundlePhone();
    response.writeHead(200, { "content-type": "text/javascript; charset=utf-8" });
    response.end(script);
  };

  return async (request, response, url) => {
    // "/hearing/" gives an empty name and "/hearing/phone.js" gives "phone.js". A further slash
    // doesn't match, so paths into subfolders are refused.
    const name = /^\/hearing\/([\w.]*)$/.exec(url.pathname)?.[1];
    if (name === undefined) throw notFound(url.pathname);
    const act = actions[name];
    if (request.method === "POST" && act)
      sendJson(response, 200, (await act(await readBodyRecord(request))) ?? {});
    else if (name === "phone.js") await sendScript(response);
    else await serve(request, response, new URL(name, url.origin));
  };
};
