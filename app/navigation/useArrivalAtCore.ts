import { useEffect } from "react";
import { change, dispatch, request } from "@/requests/request";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { useIsNewRoomUserQuery } from "@/graphql/queries/useIsNewRoomUserQuery";
import { logAnything } from "@/logging/logAnything";
import { canOpenUrl } from "@/platform/links";

/** For each setting, a link that only the respective app can open. */
const socialApps = {
  "settings/canOpenFacebook": "fb://page/?id=plio",
  "settings/canOpenInstagram": "instagram://user?username=plio",
  "settings/canOpenTikTok": "snssdk1233://",
} as const;

const testSocialApps = () => {
  for (const type of Object.keys(socialApps) as (keyof typeof socialApps)[])
    canOpenUrl(socialApps[type]).then(
      (canOpen) => dispatch(change(type, { canOpen })),
      () => undefined,
    );
};

/** Runs each time the tabs are mounted, mostly after a sign-in. */
export const useArrivalAtCore = () => {
  useEffect(() => {
    logAnything("INFO", { action: "auth/loginFlow", msg: "CORE_TABS" });
    dispatch(request("device/setCrashlyticsParameters"));
    useFriendsAndGroupsQuery.refetch({});
    useIsNewRoomUserQuery.refetch({});
    testSocialApps();
    dispatch(request("push/getAndUpdatePushToken", { source: "CoreRouter" }));
  }, []);
};
