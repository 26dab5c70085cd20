import { fillWithRandomValues } from "./randomValues";

// The phones' script engine has no `crypto`, which some packages need.
if (!globalThis.crypto?.getRandomValues)
  Object.defineProperty(globalThis, "crypto", {
    configurable: true,
    value: { ...globalThis.crypto, getRandomValues: fillWithRandomValues },
  });
