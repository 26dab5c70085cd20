import { useEffect } from "react";
import type { ShareInfo } from "./shareInfo";
import { trackLinkShareMutation } from "./trackLinkShareMutation";

/** Counts one showing of a share screen, as soon as there is a link to share. */
export const useTrackShareOpened = (shareInfo: ShareInfo | undefined) => {
  const { linkKey, shareSource: source = "", shareOpenUuid: openUuid = null } = shareInfo ?? {};
  useEffect(() => {
    if (linkKey) trackLinkShareMutation({ linkKey, source, action: "OPEN", openUuid });
  }, [linkKey, source, openUuid]);
};
