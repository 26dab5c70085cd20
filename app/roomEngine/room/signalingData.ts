/** Checks the data that a roommate has sent before a link uses it. */
import { isRecord } from "@/utils/isRecord";
import type { IceCandidate, SessionDescription } from "../dependencies/webRTCController";
import type { SignalingData } from "../roommate/signaling";

/** A candidate needs its `sdpMLineIndex` or its `sdpMid`; one of them may be missing. */
const isIceCandidate = (value: unknown): value is IceCandidate => {
  if (!isRecord(value) || typeof value.candidate !== "string") return false;
  const { sdpMLineIndex, sdpMid } = value;
  const hasIndex = typeof sdpMLineIndex === "number";
  const hasMid = typeof sdpMid === "string";
  return (hasIndex || sdpMLineIndex == null) && (hasMid || sdpMid == null) && (hasIndex || hasMid);
};

export const isDescription = (value: unknown, type: "answer" | "offer"): value is SessionDescription =>
  isRecord(value) && value.type === type && typeof value.sdp === "string";

/** Throws, so that the caller learns of an invalid candidate. */
export const refuseMalformedCandidate = ({ candidate }: SignalingData) => {
  if (candidate && !isIceCandidate(candidate))
    throw new Error(`Invalid IceCandidate missing: ${JSON.stringify(candidate)}`);
};
