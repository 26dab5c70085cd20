/** What came from a roommate through the server is looked at before a link gets it. */
import { isRecord } from "@/utils/isRecord";
import type { IceCandidate, SessionDescription } from "../dependencies/webRTCController";
import type { SignalingData } from "../roommate/signaling";

/** A stack places a candidate by its line's index or by its id; either may be missing. */
const isIceCandidate = (value: unknown): value is IceCandidate => {
  if (!isRecord(value) || typeof value.candidate !== "string") return false;
  const { sdpMLineIndex, sdpMid } = value;
  const hasIndex = typeof sdpMLineIndex === "number";
  const hasMid = typeof sdpMid === "string";
  return (hasIndex || sdpMLineIndex == null) && (hasMid || sdpMid == null) && (hasIndex || hasMid);
};

export const isDescription = (value: unknown, type: "answer" | "offer"): value is SessionDescription =>
  isRecord(value) && value.type === type && typeof value.sdp === "string";

/** Throws for a candidate of the wrong form, so that whoever brought it hears of it. */
export const refuseMalformedCandidate = ({ candidate }: SignalingData) => {
  if (candidate && !isIceCandidate(candidate))
    throw new Error(`Invalid IceCandidate missing: ${JSON.stringify(candidate)}`);
};
