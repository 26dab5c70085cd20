/** For the `screenLayout` of each navigator: replaces a screen that fails to draw by a note. */
import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ReactElement } from "react";
import { nativeAssets } from "@/components/images/nativeAssets";
import { FailureGuard } from "@/componentsCore/gate/FailureGuard";
import { FailureNotice } from "@/componentsCore/gate/FailureNotice";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { dispatch, request } from "@/requests/request";
import { staticTr, t } from "@/translation/tr";

type Screen = { route: { name: string; params?: object }; children: ReactElement };
type StackScreen = Screen & { options: StackNavigationOptions; navigation: unknown };
type Navigation = { canGoBack: () => boolean; goBack: () => void };

/** Without a way back, because the tab bar below still works. */
export const guardTab = ({ route, children }: Screen) => (
  <FailureGuard name={route.name} renderFailure={(retry) => <FailureNotice onRetry={retry} />}>
    {children}
  </FailureGuard>
);

const leaveRoom = () =>
  dispatch(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source: "SCREEN_FAILED" }));

/** These have no way back: others would still hear a user who only left the screen, not the room. */
const isRoom = (name: string) => name === "ROOM" || name === "VOICE_CHAT";

const getWayOut = (name: string, { canGoBack, goBack }: Navigation) => {
  if (isRoom(name)) return { label: staticTr(t("Leave Room")), icon: "door", onPress: leaveRoom } as const;
  return canGoBack() ? { label: staticTr(t("Back")), onPress: goBack } : undefined;
};

const FailedCard = ({ onRetry }: { onRetry: () => void }) => (
  <CorePopUp
    image={nativeAssets.artPopupImagesWarning}
    heading={staticTr(t("Something went wrong"))}
    buttons={[
      {
        type: "primary",
        variant: "cta",
        icon: "restart",
        label: staticTr(t("Try Again")),
        noAutoClose: true,
        onPress: onRetry,
      },
    ]}
  />
);

export const guardScreen = ({ route, options, navigation, children }: StackScreen) => (
  <FailureGuard
    name={route.name}
    subject={route.params}
    renderFailure={(retry) =>
      options.presentation === "transparentModal" ? (
        <FailedCard onRetry={retry} />
      ) : (
        <FailureNotice onRetry={retry} wayOut={getWayOut(route.name, navigation as Navigation)} />
      )
    }
  >
    {children}
  </FailureGuard>
);
