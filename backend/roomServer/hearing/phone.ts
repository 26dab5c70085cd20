/** One phone of the page "who hears whom". */
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { roommatesAtom } from "@/roomEngine/readModel/roommates";
import { roomSocketConnectionStatusAtom } from "@/roomEngine/readModel/room";
import { store } from "@/atoms/atomStore";
import { enterBare } from "./barePhone";
import { isOpen, opened, peers, startEngine } from "./engine";
import { post, startLifecycle } from "./lifecycle";

const query = new URLSearchParams(location.search);
const userId = Number(query.get("user"));
const logs: unknown[] = [];
const manager = getPeerConnectionManager();
const { endRoom } = startLifecycle(userId, (record) => {
  logs.push(record);
  if (logs.length > 2000) logs.shift();
});
startEngine();

const measure = async (peer: RTCPeerConnection | undefined) => {
  const sound = { packetsSent: 0, packetsReceived: 0, energy: 0, level: 0 };
  for (const entry of (await peer?.getStats())?.values() ?? []) {
    if (entry.type === "outbound-rtp") sound.packetsSent = entry.packetsSent;
    if (entry.type !== "inbound-rtp") continue;
    sound.packetsReceived = entry.packetsReceived;
    sound.energy = entry.totalAudioEnergy ?? 0;
    sound.level = entry.audioLevel ?? 0;
  }
  return sound;
};

/** Waits for the first packet of sound. */
const waitForSound = async (getPeer: () => RTCPeerConnection | undefined) => {
  while (!(await measure(getPeer())).packetsReceived) await new Promise((resolve) => setTimeout(resolve, 2));
};

let bare: Awaited<ReturnType<typeof enterBare>> | undefined;

const phone = {
  logs,
  /** Milliseconds from joining to the first sound of the one other phone in the room. */
  joinBareAndHear: async () => {
    const start = performance.now();
    const { roomSocketUrl } = await post("enter", { userId });
    bare = await enterBare(roomSocketUrl, userId);
    await waitForSound(() => bare?.peer);
    return performance.now() - start;
  },
  leaveBare: () => bare?.leave(),
  join: async (startMuted = false) => {
    await manager.startEnteringRoom();
    const room = await post("enter", { userId }).catch(async (err) => {
      await endRoom("UNEXPECTED");
      throw err;
    });
    if (!manager.isInRoom()) {
      // The user has left meanwhile.
      await post("leave", { roomId: room.roomId, userId });
      return;
    }
    await manager.joinRoom({
      ...room,
      roomSocketUrl: `${room.roomSocketUrl}&transport=${query.get("transport") ?? "WEBSOCKET"}`,
      roomType: "FRIEND",
      addedByUserId: null,
      iceServers: [],
      gameInfo: null,
      roommates: [],
      startMuted,
    });
  },
  leave: () => endRoom("USER_ENDED"),
  mute: (muted: boolean) => manager.setMutedSelf(muted),
  getState: () => manager.getUserRoomState(),
  /** The roommates, with how much sound has come from each so far. */
  hear: () =>
    Promise.all(
      store.get(roommatesAtom).map(async (roommate) => ({
        ...roommate,
        ...(await measure(peers.get(roommate.roommateId))),
      })),
    ),
  /** Makes a link look failed to the engine, as when the network has gone. */
  breakLink: (roommateId: number) => {
    const peer = peers.get(roommateId);
    if (!peer) return;
    Object.defineProperty(peer, "connectionState", { configurable: true, value: "failed" });
    peer.dispatchEvent(new Event("connectionstatechange"));
    Reflect.deleteProperty(peer, "connectionState");
  },
  cutSocket: () => post("cut", { userId }),
  countLeftovers: () => ({
    connections: opened.connections.filter(isOpen).length,
    tracks: opened.tracks.filter(({ readyState }) => readyState === "live").length,
  }),
};
export type HearingPhone = typeof phone;
Object.assign(window, { phone });

const element = (id: string) => document.getElementById(id)!;
const onPress = (id: string, press: () => unknown) => element(id).addEventListener("click", press);
onPress("join", () => phone.join());
onPress("leave", phone.leave);
onPress("mute", () => phone.mute(!manager.isRoomMuted()));
onPress("cut", phone.cutSocket);
onPress("break", () => store.get(roommatesAtom).forEach(({ roommateId }) => phone.breakLink(roommateId)));

const show = async () => {
  const socket = store.get(roomSocketConnectionStatusAtom) ?? "no socket";
  element("state").textContent =
    `${userId}: ${phone.getState()}, ${socket}${manager.isRoomMuted() ? ", muted" : ""}`;
  element("heard").replaceChildren(
    ...(await phone.hear()).map((roommate) => {
      const row = document.createElement("tr");
      const meter = document.createElement("meter");
      meter.value = Math.min(1, roommate.level * 5);
      const { roommateId, displayName, connectionStatus, roommateMuted } = roommate;
      row.append(
        ...[
          `${roommateId} ${displayName}`,
          connectionStatus,
          roommateMuted ? "muted" : meter,
          `${roommate.packetsReceived} in`,
          `${roommate.packetsSent} out`,
        ].map((content) => {
          const cell = document.createElement("td");
          cell.append(content);
          return cell;
        }),
      );
      return row;
    }),
  );
};
setInterval(() => void show(), 250);
