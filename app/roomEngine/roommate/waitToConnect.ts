import { roommateSetup } from "./roommateSetup";

/** Everything is said; the link has eight seconds to come up. `said` goes into the records. */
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
          3000: {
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
          5000: {
            target: "#WAITING_FOR_CONNECTION_INFO",
            actions: [
              "closeConnection",
              "requestNewConnection",
              {
                type: "logPossibleConnectingHang",
                params: {
                  category: "UNKNOWN_EVENT",
                  err: `Probably stuck waiting for webRTC connected event after ${said}. Creating new connection`,
                },
              },
            ],
          },
        },
      },
    },
  });
