import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { platform } from "@/platform/platform";
import { isAndroidSystemWebViewUpgradeRecommended } from "@/platform/webViewVersion";

const ASK_AGAIN_AFTER_MS = 3000;

/** Asks every few seconds while the screen is in focus: the user may come back from the store with a newer version. */
export const useIsWebViewUpgradeRecommended = (): boolean => {
  const [isRecommended, setIsRecommended] = useState(false);
  useFocusEffect(
    useCallback(() => {
      if (platform.OS !== "android") return;
      let hasFocus = true;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const ask = async () => {
        const answer = await isAndroidSystemWebViewUpgradeRecommended();
        if (!hasFocus) return;
        setIsRecommended(answer);
        if (answer) timer = setTimeout(ask, ASK_AGAIN_AFTER_MS);
      };
      void ask();
      return () => {
        hasFocus = false;
        clearTimeout(timer);
      };
    }, []),
  );
  return isRecommended;
};
