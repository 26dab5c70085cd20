import { useAtom } from "jotai";
import { useCallback, useState } from "react";
import { roomMutedAtom } from "@/roomEngine/readModel/room";

/** Whether the user is muted. A change is pending until the engine has made it. */
export const useMute = () => {
  const [isMuted, writeMuted] = useAtom(roomMutedAtom);
  const [settled, setSettled] = useState(isMuted);
  const [pending, setPending] = useState(isMuted);
  if (settled !== isMuted) {
    setSettled(isMuted);
    setPending(isMuted);
  }

  const setMute = useCallback(
    (muted: boolean) => {
      setPending(muted);
      writeMuted(muted);
    },
    [writeMuted],
  );
  return { isMuted, setMute, isProcessing: pending !== isMuted };
};
