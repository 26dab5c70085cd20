import type { Ref } from "react";

export type EmbeddedPage = { postMessage: (text: string) => void };

/** The details are for the logs, as the web view gives them. */
export type EmbeddedWebViewProps = {
  ref?: Ref<EmbeddedPage>;
  url: string;
  onMessage: (text: string) => void;
  /** Also when the page loads itself again. */
  onLoadStart: () => void;
  /** The page has loaded, with its scripts and pictures. */
  onLoad: () => void;
  onLoadError: (details: unknown) => void;
  /** The page has loaded, but with an HTTP error status. */
  onHttpError: (details: unknown) => void;
  /** The process of the page has ended. Show a new web view: this one may be unable to load anything. */
  onProcessEnd: (how: "IOS_TERMINATED" | "ANDROID_RENDER_PROCESS_GONE", details: unknown) => void;
  /** The page went to another host. Remove the web view: a foreign page might listen to the user. */
  onLeave: (details: unknown) => void;
  onTouchActivity: () => void;
};
