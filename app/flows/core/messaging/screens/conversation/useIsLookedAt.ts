import { useIsFocused } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { appStateAtom } from "@/atoms/appStateAtom";

/** Whether the user has this screen before their eyes. */
export const useIsLookedAt = () => {
  const isActive = useAtomValue(appStateAtom) === "active";
  return useIsFocused() && isActive;
};
