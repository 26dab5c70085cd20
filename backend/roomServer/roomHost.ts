/** What stands behind the rooms' host: the room server, and the page that shows it at work. */
import type { Parts } from "../parts";
import type { Service } from "../server/service";
import { createHearingPage, createSignalingFaults } from "./hearing/hearingPage";
import { createRoomServer } from "./roomServer";

export const createRoomHost = (parts: Parts): Service => {
  const faults = createSignalingFaults();
  const roomServer = createRoomServer(parts, { relay: faults.relay });
  return { ...roomServer, request: createHearingPage(parts, { roomServer, faults }) };
};
