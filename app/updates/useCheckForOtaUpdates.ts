import { useSetAtom } from "jotai";
import { useEffect } from "react";
import { isAppReadySelector } from "@/store/isAppReadySelector";
import { useTypedSelector } from "@/store/useTypedSelector";
import { otaUpdateActorAtom } from "./otaUpdate";
import { useUpdateGroup } from "./updateGroup";

/** Looks for a new version when the app is ready and the tabs of the signed-in app open. */
export const useCheckForOtaUpdates = () => {
  const send = useSetAtom(otaUpdateActorAtom);
  const [updateGroup] = useUpdateGroup();
  const isGroupKnown = updateGroup !== undefined;
  const isAppReady = useTypedSelector(isAppReadySelector);

  // Comes before the check, which must not switch a tester's phone to the regular version.
  useEffect(() => {
    send({ type: "userSetUpdateGroup", updateGroup: updateGroup ?? "" });
  }, [send, updateGroup]);

  useEffect(() => {
    if (isAppReady && isGroupKnown) send({ type: "onCheckForUpdate", installUpdateImmediately: false });
  }, [send, isAppReady, isGroupKnown]);
};
