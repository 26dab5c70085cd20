import { useAtomValue } from "jotai";
import { useEffect, useRef } from "react";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { appStateAtom } from "@/atoms/appStateAtom";
import { currentTabAtom } from "@/routes/currentTabAtom";
import {
  refetchAtMostOnceAMinute,
  refetchByKeyImmediately,
  refetchIfStale,
  RefetchReason,
} from "./refetchGames";

/** Runs the action once, after the first render. */
const useFirstPassOnly = (action: () => void) => {
  const isOver = useRef(false);
  useEffect(() => {
    if (isOver.current) return;
    isOver.current = true;
    action();
  });
};

/** Runs the action when the input changes, but not for its first value. */
const useAfterFirstPass = (action: () => void, input: unknown) => {
  const last = useRef(input);
  useEffect(() => {
    if (last.current === input) return;
    last.current = input;
    action();
  });
};

/** Keeps the catalogue of games up to date while the tabs are drawn, which is only after the first tab is known. */
export const useGamesRefetchLogic = () => {
  const isOnGamesTab = useAtomValue(currentTabAtom) === "GAMES_TAB";
  const isInForeground = useAtomValue(appStateAtom) !== "background";
  const isInRoom = useAtomValue(isInRoomAtom);

  useFirstPassOnly(() => {
    void refetchIfStale(RefetchReason.COLD_BOOT_IF_STALE);
    if (!isOnGamesTab) void refetchAtMostOnceAMinute(RefetchReason.COLD_BOOT_NOT_GAMES_TAB);
  });
  useAfterFirstPass(() => {
    if (!isOnGamesTab) void refetchAtMostOnceAMinute(RefetchReason.LEFT_GAMES_TAB);
  }, isOnGamesTab);
  useAfterFirstPass(() => {
    if (isInForeground) void refetchIfStale(RefetchReason.APP_WENT_TO_FOREGROUND_IF_STALE);
    else void refetchAtMostOnceAMinute(RefetchReason.APP_WENT_TO_BACKGROUND);
  }, isInForeground);
  useAfterFirstPass(() => {
    if (!isInRoom) refetchByKeyImmediately("PLAY_AGAIN", RefetchReason.LEFT_ROOM);
  }, isInRoom);
};
