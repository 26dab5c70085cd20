/*
 * Reports to the server that a link was shared or that a share screen was shown. A share by a
 * known user also sets a flag on that user. The two mutations are independent: neither waits for
 * the other, and each hands its own errors to `errHandler`.
 */
import { TrackLinkShareDocument, UpdateUserFlagsDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { getState } from "@/store/liveStore";

export type ShareTargetId =
  | "QR_CODE"
  | "COPY_LINK"
  | "WHATSAPP"
  | "FB_MESSENGER"
  | "TELEGRAM"
  | "TWITTER"
  | "INSTAGRAM"
  | "SNAPCHAT"
  | "SMS"
  | "MORE";

type ShareAction = {
  linkKey: string;
  source: string;
  /** "OPEN" when a share screen was shown. */
  action: ShareTargetId | "OPEN";
  /**
   * An opening and the presses that follow it carry the same value, which ties them together.
   */
  openUuid: string | null;
};

/** Runs in the background: sharing neither waits for it nor fails with it. */
export const trackLinkShareMutation = (variables: ShareAction) => {
  // Read from the store at the moment of the call, as hooks cannot be used here.
  const { id: userId } = getState().appUser;
  // Showing a screen is not yet an attempt to send, so "OPEN" leaves the flag alone.
  if (variables.action !== "OPEN" && userId !== null)
    getClient()
      .mutate({
        mutation: UpdateUserFlagsDocument,
        variables: { userId, patch: { attemptedSendFriendLink: true } },
      })
      .catch((err) => errHandler(err));
  getClient()
    .mutate({ mutation: TrackLinkShareDocument, variables })
    .catch((err) => errHandler(err));
};
