import { fillWithRandomValues } from "./randomValues";

// The phones' script runtime has no `crypto`, which bought parts look for.
if (!globalThis.crypto?.getRandomValues)
  Object.defineProperty(globalThis, "crypto", {
    configurable: true,
    value: { ...globalThis.crypto, getRandomValues: fillWithRandomValues },
  });
