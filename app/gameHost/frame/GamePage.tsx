/** One attempt to show a game's page. */
import { useAtomValue } from "jotai";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { appStateAtom } from "@/atoms/appStateAtom";
import { EmbeddedWebView } from "@/platform/EmbeddedWebView";
import type { EmbeddedWebViewProps } from "@/platform/embeddedWebView.types";
import { makeBudget } from "@/utils/makeBudget";

/** Milliseconds until a page that is still loading counts as failed. */
const LONGEST_LOAD = 120_000;
/** From the end of the load to the first message. A page whose scripts are missing loads too, but never sends one. */
const LONGEST_SILENCE = 20_000;
/** Messages. The liveliest games send one with every frame; more would slow down the whole app. */
const TALK = { atOnce: 1000, aSecond: 250 };

type GamePageProps = Omit<EmbeddedWebViewProps, "onLoad" | "onLeave"> & {
  /** How many times longer than usual this attempt may take. */
  patience: number;
  /** The page has done something that no game may do, and must be removed. */
  onForbidden: (details: unknown) => void;
};

export const GamePage = ({
  patience,
  onMessage,
  onLoadError,
  onProcessEnd,
  onForbidden,
  ...props
}: GamePageProps) => {
  const isInBackground = useAtomValue(appStateAtom) === "background";
  // Not in the background: phones end the process of a new page there at once.
  const [isOpen, setIsOpen] = useState(!isInBackground);
  if (!isOpen && !isInBackground) setIsOpen(true);

  const [isLoaded, setIsLoaded] = useState(false);
  /** The page has sent a message, or has failed. */
  const [isDecided, setIsDecided] = useState(false);
  const failSilently = useEffectEvent(() => {
    setIsDecided(true);
    onLoadError({ description: "The page says nothing" });
  });
  useEffect(() => {
    // In the background, phones suspend pages.
    if (isDecided || isInBackground) return;
    const longest = isLoaded ? LONGEST_SILENCE : LONGEST_LOAD;
    const timer = setTimeout(() => failSilently(), longest * patience);
    return () => clearTimeout(timer);
  }, [isDecided, isInBackground, isLoaded, patience]);

  const [mayTalk] = useState(() => makeBudget(TALK));
  const isOut = useRef(false);
  const throwOut = (details: unknown) => {
    if (isOut.current) return;
    isOut.current = true;
    onForbidden(details);
  };
  const hear = (text: string) => {
    setIsDecided(true);
    // Messages that the page sent before it was removed still arrive.
    if (mayTalk() && !isOut.current) onMessage(text);
    else throwOut({ description: "The page never stops talking" });
  };

  if (!isOpen) return null;
  return (
    <EmbeddedWebView
      {...props}
      onMessage={hear}
      onLoad={() => setIsLoaded(true)}
      onLoadError={(details) => {
        setIsDecided(true);
        onLoadError(details);
      }}
      onProcessEnd={(how, details) => {
        setIsDecided(true);
        onProcessEnd(how, details);
      }}
      onLeave={throwOut}
    />
  );
};
