/** Serves the rooms' host: the room server, the page for testing it, and links to rooms. */
import type { Parts } from "../parts";
import type { Service } from "../server/service";
import { createHearingPage, createSignalingFaults } from "./hearing/hearingPage";
import { createRoomServer } from "./roomServer";

export const createRoomHost = (parts: Parts, webApp: Service): Service => {
  const faults = createSignalingFaults();
  const roomServer = createRoomServer(parts, { relay: faults.relay });
  const hearingPage = createHearingPage(parts, { roomServer, faults });
  return {
    ...roomServer,
    request: (request, response, url) =>
      (url.pathname.startsWith("/hearing/") ? hearingPage : webApp.request)?.(request, response, url),
  };
};
