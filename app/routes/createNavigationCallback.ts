import { atom } from "jotai";
import { useCallback, useEffect, useState } from "react";
import { store } from "@/atoms/atomStore";

/**
 * Lets a pop-up return a result to the screen that opened it. Parameters of routes must be plain data, so the screen
 * passes an id as `callbackId`. The pop-up finds the screen's function by that id while the screen is mounted.
 */
export const createNavigationCallback = <Args extends unknown[]>() => {
  type Callback = (...args: Args) => void;
  const callbacksAtom = atom<Record<string, Callback>>({});

  const remove = (id: string) =>
    store.set(callbacksAtom, ({ [id]: _removed, ...others }: Record<string, Callback>) => others);

  /** For the opening screen: returns the id to pass as `callbackId`. */
  const useSetCallback = (callback: Callback): string => {
    const [id] = useState(() => String(Math.random()));
    useEffect(() => {
      store.set(callbacksAtom, (callbacks) => ({ ...callbacks, [id]: callback }));
      return () => remove(id);
    }, [id, callback]);
    return id;
  };

  /** For the pop-up. The returned function does nothing if the opening screen has gone. */
  const useCallbackById = (id: string | undefined) =>
    useCallback(
      (...args: Args): void => {
        if (id !== undefined) store.get(callbacksAtom)[id]?.(...args);
      },
      [id],
    );

  return { useSetCallback, useCallbackById };
};
