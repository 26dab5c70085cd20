/** The one store of atoms. Screens get the same instance from the app root. */
import { createStore } from "jotai/vanilla";

if (typeof navigator === "undefined")
  throw new Error("client store cannot be used in the code that runs on server");

export const store = createStore();
