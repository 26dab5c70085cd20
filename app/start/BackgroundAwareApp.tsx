import { useEffect } from "react";
import { change, dispatch } from "@/requests/request";
import { inlineRequireCatalogue } from "@/devTools/inlineRequireCatalogue";
import { useAuthService } from "@/flows/login/useAuthService";
import { useLoginFlow } from "@/flows/login/useLoginFlow";
import { getAppState, onAppStateChange } from "@/platform/appState";
import { platform } from "@/platform/platform";
import { setIOSListeners } from "@/push/intake/setIOSListeners";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { useTypedSelector } from "@/store/useTypedSelector";
import { AppRouterWithProviders } from "./AppRouterWithProviders";

const showInterface = () => dispatch(change("device/setIsUIRendered"));

/** A push may start the app in the background: calls and the sign-in then work, but no screen is drawn. */
export const BackgroundAwareApp = () => {
  useAuthService();
  useLoginFlow();
  const isCatalogueShown = useTypedSelector((state) => state.catalogueMode);
  const isUIRendered = useTypedSelector((state) => state.device.isUIRendered);
  const isInRoom = useIsInRoom();

  useEffect(() => {
    if (platform.OS === "android" || getAppState() !== "background") showInterface();
  }, []);

  useEffect(() => {
    if (!isUIRendered && isInRoom) showInterface();
  }, [isInRoom, isUIRendered]);

  // A user who can be heard in a room must see it.
  useEffect(() => {
    if (isInRoom && isCatalogueShown) dispatch(change("dev/setCatalogueMode", { enabled: false }));
  }, [isInRoom, isCatalogueShown]);

  useEffect(() => {
    if (isUIRendered) return;
    return onAppStateChange((state) => {
      if (state === "active") showInterface();
    });
  }, [isUIRendered]);

  useEffect(() => setIOSListeners(), []);

  if (!isUIRendered) return null;
  return isCatalogueShown ? inlineRequireCatalogue() : <AppRouterWithProviders />;
};
