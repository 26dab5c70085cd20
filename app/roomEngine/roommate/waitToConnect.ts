import { POSSIBLY_STUCK_AFTER } from "./linkWaits";
import { roommateSetup } from "./roommateSetup";

/** The link is made anew, with more time than this one had. */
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

/** Everything is said; the link has to come up in time. `said` goes into the records. */
export const waitToConnect = (said: string) =>
  roommateSetup.createStateConfig({
    initial: "WAITING",
    // After a new negotiation over a link that never broke, nothing reports that it is up.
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
