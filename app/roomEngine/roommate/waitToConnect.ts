import { POSSIBLY_STUCK_AFTER } from "./linkWaits";
import { roommateSetup } from "./roommateSetup";

/** Replaces the link by a new one, which gets more time. */
export const giveLinkUp = (err: string) =>
  ({
    target: "#WAITING_FOR_CONNECTION_INFO",
    actions: [
      "countLinkGivenUp",
      "closeConnection",
      "requestNewConnection",
      { type: "logPossibleConnectingHang", params: { category: "UNKNOWN_EVENT", err } },
    ],
  }) as const;

/** Offer and answer are exchanged, so the link must now connect in time. `said` goes into the log records. */
export const waitToConnect = (said: string) =>
  roommateSetup.createStateConfig({
    initial: "WAITING",
    // A link that stayed connected during a new negotiation does not report it again.
    always: { guard: "isLinkUp", target: "#CONNECTED" },
    states: {
      WAITING: {
        entry: "sendParentConnectingEvent",
        on: { onNegotiationNeeded: { actions: "logNegotiationNeededIgnored" } },
        after: {
          [POSSIBLY_STUCK_AFTER]: {
            target: "POSSIBLY_STUCK",
            actions: {
              type: "logPossibleConnectingHang",
              params: {
                category: "UNEXPECTED_EVENT",
                err: `Waiting for webRTC connected event longer than expected after ${said}`,
              },
            },
          },
        },
      },
      POSSIBLY_STUCK: {
        entry: "sendParentConnectingEvent",
        on: { onNegotiationNeeded: "#OFFERING" },
        after: {
          givenUpAfter: giveLinkUp(
            `Probably stuck waiting for webRTC connected event after ${said}. Creating new connection`,
          ),
        },
      },
    },
  });
