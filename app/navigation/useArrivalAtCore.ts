import { useEffect } from "react";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { useIsNewRoomUserQuery } from "@/graphql/queries/useIsNewRoomUserQuery";
import { logAnything } from "@/logging/logAnything";
import { canOpenUrl } from "@/platform/links";
import { dispatch } from "@/store/liveStore";

/** Settings: the maker's page and account, which the links name. */
const socialApps = {
  "settings/canOpenFacebook": "fb://page/?id=plio",
  "settings/canOpenInstagram": "instagram://user?username=plio",
  "settings/canOpenTikTok": "snssdk1233://",
};

const testSocialApps = () => {
  for (const [type, url] of Object.entries(socialApps))
    canOpenUrl(url).then(
      (canOpen) => dispatch({ type, canOpen }),
      () => undefined,
    );
};

/** What follows each time the tabs show anew, above all after a sign-in. */
export const useArrivalAtCore = () => {
  useEffect(() => {
    logAnything("INFO", { action: "auth/loginFlow", msg: "CORE_TABS" });
    dispatch({ type: "device/setCrashlyticsParameters", status: "RUN" });
    useFriendsAndGroupsQuery.refetch({});
    useIsNewRoomUserQuery.refetch({});
    testSocialApps();
    dispatch({ type: "push/getAndUpdatePushToken", status: "RUN", source: "CoreRouter" });
  }, []);
};
