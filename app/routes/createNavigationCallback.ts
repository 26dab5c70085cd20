import { atom } from "jotai";
import { useCallback, useEffect, useState } from "react";
import { store } from "@/atoms/atomStore";

/**
 * Lets a pop-up hand a result back to the screen that opened it. Routes carry plain data only, so the opener passes
 * an id as `callbackId`, and its function is found under it for as long as the opener is there.
 */
export const createNavigationCallback = <Args extends unknown[]>() => {
  type Callback = (...args: Args) => void;
  const callbacksAtom = atom<Record<string, Callback>>({});

  const remove = (id: string) =>
    store.set(callbacksAtom, ({ [id]: _removed, ...others }: Record<string, Callback>) => others);

  /** For the opener: gives the id to pass on. */
  const useSetCallback = (callback: Callback): string => {
    const [id] = useState(() => String(Math.random()));
    useEffect(() => {
      store.set(callbacksAtom, (callbacks) => ({ ...callbacks, [id]: callback }));
      return () => remove(id);
    }, [id, callback]);
    return id;
  };

  /** For the pop-up: calls the opener, or nobody when the opener has gone. */
  const useCallbackById = (id: string | undefined) =>
    useCallback(
      (...args: Args): void => {
        if (id !== undefined) store.get(callbacksAtom)[id]?.(...args);
      },
      [id],
    );

  return { useSetCallback, useCallbackById };
};
