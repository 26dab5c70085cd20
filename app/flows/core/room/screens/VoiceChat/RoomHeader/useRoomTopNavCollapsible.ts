/*
 * Keeps whether the panel is open, and offers callbacks that stay the same between renders.
 */
import { useCallback, useState } from "react";

export type PanelState = "expanded" | "collapsed";

/** Opens and closes the panel below the header's bar. */
export const useRoomTopNavCollapsible = ({ isInitiallyOpen = false }: { isInitiallyOpen?: boolean } = {}) => {
  // `isInitiallyOpen` counts on the first render only; changing it later does not move the panel.
  const [state, setState] = useState<PanelState>(isInitiallyOpen ? "expanded" : "collapsed");
  const expand = useCallback(() => setState("expanded"), []);
  const collapse = useCallback(() => setState("collapsed"), []);
  const toggle = useCallback(
    () => setState((current) => (current === "collapsed" ? "expanded" : "collapsed")),
    [],
  );
  return { state, expand, collapse, toggle };
};
