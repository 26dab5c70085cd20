import { useEffect, useImperativeHandle, useRef, useState } from "react";
import type { EmbeddedWebViewProps } from "./embeddedWebView.types";
import { onFrameMessage } from "./phoneFrame.web";

/** Asks for the page once before it is shown: a frame does not tell why a page from another host fails to load. */
const probe = async (url: string, signal: AbortSignal) => {
  try {
    const { ok, status } = await fetch(url, { method: "HEAD", signal });
    return ok ? {} : { httpError: { url, statusCode: status } };
  } catch (err) {
    return { loadError: { url, description: String(err) } };
  }
};

export const EmbeddedWebView = ({ ref, url, ...callbacks }: EmbeddedWebViewProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isThere, setIsThere] = useState(false);
  const latest = useRef(callbacks);
  useEffect(() => {
    latest.current = callbacks;
  });

  useImperativeHandle(
    ref,
    () => ({
      postMessage: (text) => frame.current?.contentWindow?.postMessage(text, new URL(url).origin),
    }),
    [url],
  );

  useEffect(() => {
    const asking = new AbortController();
    void probe(url, asking.signal).then(({ loadError, httpError }) => {
      if (asking.signal.aborted) return;
      latest.current.onLoadStart();
      if (loadError) return latest.current.onLoadError(loadError);
      if (httpError) latest.current.onHttpError(httpError);
      setIsThere(true);
    });
    return () => {
      asking.abort();
      setIsThere(false);
    };
  }, [url]);

  useEffect(() => {
    const hear = ({ source, origin, data }: MessageEvent<unknown>) => {
      if (!source || source !== frame.current?.contentWindow) return;
      // The frame shows a page from another host by now.
      if (origin !== new URL(url).origin) return;
      if (typeof data === "string") latest.current.onMessage(data);
      // Touches inside a frame are not seen here, so the games report them.
      else if ((data as { type?: unknown } | null)?.type === "TOUCH") latest.current.onTouchActivity();
    };
    window.addEventListener("message", hear);
    return () => window.removeEventListener("message", hear);
  }, [url]);

  useEffect(() => {
    const tellOfLeave = ({ effectiveDirective, blockedURI }: SecurityPolicyViolationEvent) => {
      if (effectiveDirective === "frame-src") latest.current.onLeave({ url: blockedURI });
    };
    document.addEventListener("securitypolicyviolation", tellOfLeave);
    return () => document.removeEventListener("securitypolicyviolation", tellOfLeave);
  }, []);

  useEffect(
    () =>
      onFrameMessage("webViewCrashed", () => {
        if (!frame.current) return;
        setIsThere(false);
        latest.current.onProcessEnd("ANDROID_RENDER_PROCESS_GONE", { didCrash: true });
      }),
    [],
  );

  /** The start of the first load is reported above, after the probe. */
  const loads = useRef(0);
  const countLoad = () => {
    if (loads.current++ > 0) latest.current.onLoadStart();
    latest.current.onLoad();
  };

  if (!isThere) return null;
  return (
    <iframe
      ref={frame}
      src={url}
      title="Game"
      allow="autoplay"
      sandbox="allow-scripts allow-same-origin allow-forms"
      onLoad={countLoad}
      style={{ flex: 1, border: 0, background: "black" }}
    />
  );
};
