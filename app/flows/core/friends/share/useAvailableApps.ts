/*
 * Finds out which share targets this phone has and gathers the answers in one object. Whether SMS
 * works is asked asynchronously and counts as no until the answer is there. The other apps are
 * looked up by their URL schemes.
 */
import { useEffect, useMemo, useState } from "react";
import { useCanOpenURL } from "@/componentsCore/alerts/useCanOpenURL";
import { isSmsAvailable } from "@/platform/sms";

export const useIsSmsAvailable = () => {
  const [smsAvailable, setSmsAvailable] = useState(false);
  useEffect(() => {
    // The cleanup sets this to false, so an answer that comes after unmounting no longer touches
    // the state.
    let isShown = true;
    // A failed check is swallowed and leaves `smsAvailable` false, which hides the SMS button.
    isSmsAvailable().then(
      (isAvailable) => isShown && setSmsAvailable(isAvailable),
      () => undefined,
    );
    return () => {
      isShown = false;
    };
  }, []);
  return { smsAvailable };
};

/** Which apps to share with are on the phone. The app's manifest has to list the same URL schemes. */
export const useAvailableApps = () => {
  const { smsAvailable } = useIsSmsAvailable();
  const isTelegramInstalled = useCanOpenURL("tg://");
  const isFbMessengerInstalled = useCanOpenURL("fb-messenger://");
  const isTwitterInstalled = useCanOpenURL("twitter://user/");
  const isWhatsAppInstalled = useCanOpenURL("whatsapp://status/");
  const isInstagramInstalled = useCanOpenURL("instagram://user");
  const isSnapchatInstalled = useCanOpenURL("snapchat://");
  // Keeps the same object until one of the answers changes. The share hooks have it as a
  // dependency, and would otherwise rebuild their buttons on each render.
  return useMemo(
    () => ({
      smsAvailable,
      isTelegramInstalled,
      isFbMessengerInstalled,
      isTwitterInstalled,
      isWhatsAppInstalled,
      isInstagramInstalled,
      isSnapchatInstalled,
    }),
    [
      smsAvailable,
      isTelegramInstalled,
      isFbMessengerInstalled,
      isTwitterInstalled,
      isWhatsAppInstalled,
      isInstagramInstalled,
      isSnapchatInstalled,
    ],
  );
};

export type AvailableApps = ReturnType<typeof useAvailableApps>;
