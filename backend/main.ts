/** The local backend: everything that the app talks to, in one process on one port. */
import { mkdirSync } from "node:fs";
import { join, resolve } from "node:path";
import { createMailbox } from "./accounts/mailbox";
import { createControlPanel } from "./control/controlPanel";
import { createControls } from "./control/controls";
import { createFunctions } from "./functions/functions";
import { createLogRecords } from "./functions/logRecords";
import { createGamesHost } from "./games/gamesHost";
import { createGraphqlApi } from "./graphql/graphqlApi";
import { startNews } from "./graphql/news";
import { loadAvatarPictures } from "./media/avatarPictures";
import { loadAvatars } from "./media/avatars";
import { createGallery } from "./media/drawing";
import { createPictureHosts } from "./media/pictureHosts";
import { startRoomMsgs } from "./messages/roomMsgs";
import type { Parts } from "./parts";
import { createPresence } from "./people/presence";
import { createPushes } from "./pushes/pushes";
import { createSocketHost } from "./pushes/serviceSocket";
import { createRestApi } from "./rest/restApi";
import { createRoomHost } from "./roomServer/roomHost";
import { startRoomNews } from "./rooms/roomNews";
import { createRooms } from "./rooms/rooms";
import { createAttempts } from "./server/attempts";
import { createBundlerProxy } from "./server/bundlerProxy";
import { serveFolder } from "./server/files";
import type { Addresses } from "./server/hosts";
import { startServer } from "./server/server";
import type { Service } from "./server/service";
import { createGames, createWorld, moveIn } from "./state/createWorld";
import { openStore } from "./state/store";
import { createTokens } from "./state/tokens";
import { createUpdates } from "./updates/updates";
import { createWebApp } from "./webApp/webApp";

/**
 * Resolved from the place of this module, not from the working directory, so the backend finds its
 * assets wherever it is started.
 */
const project = resolve(__dirname, "..");
/**
 * Read twice at startup: the catalogue by `createParts`, the drawings by `startBackend`.
 */
const avatarFolder = join(project, "assets/avatars");

/** Where the phones get the app from: a folder with a built one, or the bundler, which follows every change. */
type AppSource = { folder: string } | { metro: string };

export type BackendOptions = {
  port: number;
  appSource: AppSource;
  /**
   * Holds `state-<port>.json`, the token key, the updates and the pictures that the gallery keeps.
   * Without it, `.cache/backend` in the project is used.
   */
  dataFolder?: string;
};

/**
 * Builds what the services share. The store comes first, because presence, pushes and rooms all
 * work on this one instance, and its state must be brought up to date before they get it.
 */
const createParts = (dataFolder: string, port: number, addresses: Addresses): Parts => {
  const avatars = loadAvatars(avatarFolder);
  // One file for each port, because browsers also store a phone's data by port, and two backends that run side by side
  // must not overwrite each other's state.
  const file = join(dataFolder, `state-${port}.json`);
  const store = openStore(file, () => createWorld(avatars.onboardingAvatars));
  // Runs at every start, on whatever state the store holds. `moveIn` comes second, so it meets the
  // games that `createGames` has made from the held ones.
  store.state.games = createGames(store.state.games);
  moveIn(store.state, createWorld(avatars.onboardingAvatars));
  // Unlike the state file, this path does not contain the port: backends with the same data folder
  // share it.
  const tokens = createTokens(join(dataFolder, "token-key"));
  // The limit for tags is made from the same instance that the other parts receive. Its window is
  // 24 × 60 × 60,000 = 86,400,000 milliseconds, one day.
  const attempts = createAttempts();
  return {
    attempts,
    mayTypeTag: attempts.limit({ limit: 100, window: 24 * 60 * 60_000 }),
    addresses,
    store,
    tokens,
    controls: createControls(),
    mailbox: createMailbox(),
    presence: createPresence(store),
    pushes: createPushes(store, addresses),
    rooms: createRooms(store, tokens, addresses),
    logRecords: createLogRecords(),
    updates: createUpdates(join(dataFolder, "updates"), addresses),
    avatars,
  };
};

const createApp = (source: AppSource, addresses: Addresses): Service => {
  const app: Service =
    "metro" in source
      ? createBundlerProxy(source.metro)
      : { request: serveFolder({ folder: source.folder, fallback: "index.html" }) };
  // The spread keeps whatever else the chosen service handles besides requests; `request` must
  // stand after it to replace the original one.
  return {
    ...app,
    request: (request, response, url) => {
      // A game's page must not lead to other sites. On phones the app prevents that; a browser needs this header.
      response.setHeader("content-security-policy", `frame-src ${addresses.http("games")}`);
      // Called after the header is set, because Node refuses new headers once an answer has begun.
      return app.request?.(request, response, url);
    },
  };
};

const createApi = (parts: Parts): Service => {
  const graphql = createGraphqlApi(parts);
  const rest = createRestApi(parts);
  return {
    // Only the exact path goes to GraphQL; "/graphql/" would already go to REST.
    request: (request, response, url) =>
      (url.pathname === "/graphql" ? graphql : rest)(request, response, url),
  };
};

export const startBackend = async ({
  port,
  appSource,
  dataFolder = join(project, ".cache/backend"),
}: BackendOptions) => {
  mkdirSync(dataFolder, { recursive: true });
  // Assigned inside the callback of `startServer`, because the parts need the addresses, which
  // only that callback receives. `close` therefore allows for parts that are still undefined.
  let parts: Parts | undefined;
  let stopNews = () => {};

  const server = await startServer(port, (addresses) => {
    parts = createParts(dataFolder, port, addresses);
    stopNews = startNews(parts);
    startRoomNews(parts);
    startRoomMsgs(parts);
    // One instance serves both hosts `a` and `b`.
    const app = createApp(appSource, addresses);
    const page = serveFolder({ folder: join(project, "phones") });
    const controlPanel = createControlPanel(parts);
    const avatarPictures = loadAvatarPictures(avatarFolder);
    const webApp = createWebApp(avatarPictures);
    return {
      page: {
        // The slash at the end counts: "/control" alone is looked up among the files of `phones`.
        request: (request, response, url) =>
          (url.pathname.startsWith("/control/") ? controlPanel : page)(request, response, url),
      },
      a: app,
      b: app,
      api: createApi(parts),
      functions: createFunctions(parts),
      ...createPictureHosts(parts, {
        gallery: createGallery(join(dataFolder, "pictures")),
        avatarPictures,
        mediaFolder: join(project, "assets/media"),
        questFolder: join(project, "assets/quests"),
      }),
      app: webApp,
      games: createGamesHost(project),
      rooms: createRoomHost(parts, webApp),
      socket: createSocketHost(parts),
      updates: parts.updates.service,
    };
  });

  return {
    port: server.port,
    // The order matters: the news stop first, then the server closes, and the store goes last, so
    // that nothing served until then finds it closed.
    close: async () => {
      stopNews();
      await server.close();
      parts?.store.close();
    },
  };
};
