import type { TransportStats } from "../dependencies/webRTCController";
import type { AudioVerdict } from "./roommateTypes";

/** There is sound in a direction if its number of packets has grown since the last sample. */
export const judgeAudio = (previous: TransportStats, stats: TransportStats): AudioVerdict => {
  const { packetsSent, packetsReceived } = stats;
  const { packetsSent: previousPacketsSent, packetsReceived: previousPacketsReceived } = previous;
  if (packetsSent === 0 || packetsSent === previousPacketsSent)
    return { type: "onNoOutgoingAudioDetected", packetsSent, previousPacketsSent };
  if (packetsReceived === 0 || packetsReceived === previousPacketsReceived)
    return { type: "onNoIncomingAudioDetected", packetsReceived, previousPacketsReceived };
  return {
    type: "onAudioDetected",
    packetsSent,
    previousPacketsSent,
    packetsReceived,
    previousPacketsReceived,
  };
};
