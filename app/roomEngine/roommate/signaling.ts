/** The messages with which two roommates build their link. */
import type { IceCandidate, SessionDescription } from "../dependencies/webRTCController";
import type { RoommateContext, RoommateReport } from "./roommateTypes";

export type SignalingData = {
  offerId?: number;
  description?: SessionDescription;
  candidate?: IceCandidate;
};

type SignalingReport = Extract<RoommateReport, { type: "onSendSignalingMessage" }>;

const toRoommate = ({ roommateId }: RoommateContext, data: SignalingData): SignalingReport => ({
  type: "onSendSignalingMessage",
  message: { action: "SIGNALING", roommateId, data },
});

export const offerMessage = (context: RoommateContext, offer: SessionDescription) =>
  toRoommate(context, { description: offer, offerId: context.localOfferId });

export const answerMessage = (context: RoommateContext, answer: SessionDescription) =>
  toRoommate(context, { description: answer, offerId: context.remoteOfferId });

/** A candidate belongs to the roommate's offer while this side answers it, otherwise to this side's own offer. */
export const candidateMessage = (context: RoommateContext, candidate: IceCandidate) => {
  const isAnswering = context.connection?.getLocalDescription()?.type === "answer";
  return toRoommate(context, {
    candidate,
    offerId: isAnswering ? context.remoteOfferId : context.localOfferId,
  });
};
