import type { Ref } from "react";

export type EmbeddedPage = { postMessage: (text: string) => void };

/** The details are as the web view gives them, for the logs. */
export type EmbeddedWebViewProps = {
  ref?: Ref<EmbeddedPage>;
  url: string;
  onMessage: (text: string) => void;
  /** Also when the page loads itself again. */
  onLoadStart: () => void;
  /** The page has come, with all that it names. */
  onLoad: () => void;
  onLoadError: (details: unknown) => void;
  /** The page came, with a status that tells of an error. */
  onHttpError: (details: unknown) => void;
  /** The page is gone. Show a new web view: this one may not load anything any more. */
  onProcessEnd: (how: "IOS_TERMINATED" | "ANDROID_RENDER_PROCESS_GONE", details: unknown) => void;
  /** The page went to another host. Take it away: there it may hear the user. */
  onLeave: (details: unknown) => void;
  onTouchActivity: () => void;
};
