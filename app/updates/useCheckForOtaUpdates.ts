import { useSetAtom } from "jotai";
import { useEffect } from "react";
import { isAppReadySelector } from "@/store/isAppReadySelector";
import { useTypedSelector } from "@/store/useTypedSelector";
import { otaUpdateActorAtom } from "./otaUpdate";
import { useUpdateGroup } from "./updateGroup";

/** Looks for a new version each time the app has become ready; the tabs of the signed-in app hold it. */
export const useCheckForOtaUpdates = () => {
  const send = useSetAtom(otaUpdateActorAtom);
  const [updateGroup] = useUpdateGroup();
  const isGroupKnown = updateGroup !== undefined;
  const isAppReady = useTypedSelector(isAppReadySelector);

  // The group first: whoever follows one must not be moved to the regular version by the check.
  useEffect(() => {
    send({ type: "userSetUpdateGroup", updateGroup: updateGroup ?? "" });
  }, [send, updateGroup]);

  useEffect(() => {
    if (isAppReady && isGroupKnown) send({ type: "onCheckForUpdate", installUpdateImmediately: false });
  }, [send, isAppReady, isGroupKnown]);
};
