/*
 * Postpones joining until the permission request is over, by watching the store for the end of a
 * request that this hook started itself.
 */
import { useEffect, useRef } from "react";
import { dispatch, request } from "@/requests/request";
import { goBack } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useValueRef } from "@/utils/useValueRef";

/** Runs `join` as soon as the user has answered the phone's question about the microphone, whatever the answer is. */
export const useMicThenJoin = (join: () => void) => {
  const isRequesting = useTypedSelector(({ appUser }) => appUser.isRequestingMicPermission);
  const isUndecided = useTypedSelector(({ appUser }) => appUser.micPermissionStatus === "UNDETERMINED");
  const isWaiting = useRef(false);
  const latestJoin = useValueRef(join);

  useEffect(() => {
    // Permission requests started elsewhere are ignored, and so is the time while the question is
    // open.
    if (!isWaiting.current || isRequesting) return;
    isWaiting.current = false;
    // No answer was given, so the card stays and the user can press again.
    if (isUndecided) return;
    goBack();
    latestJoin.current();
  }, [isRequesting, isUndecided, latestJoin]);

  const enableMicAndJoin = () => {
    isWaiting.current = true;
    dispatch(request("device/requestMicPermission"));
  };
  return { isUndecided, enableMicAndJoin };
};
