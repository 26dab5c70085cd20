import { loadFonts } from "@/components/tokens/loadFonts";
import { stateLogger } from "@/devTools/menu/stateLogger";
import { logAnything } from "@/logging/logAnything";
import { wait } from "@/utils/wait";

const PATIENCE = 2000;

/** Texts drawn before their font has loaded keep the phone's default font. But the app must not wait for long. */
const waitForFonts = () => {
  const loaded = loadFonts().catch((err: unknown) =>
    logAnything("UNEXPECTED_EVENT", { action: "FONTS", msg: "FAILED_TO_LOAD", err }),
  );
  return Promise.race([loaded, wait(PATIENCE)]);
};

/** Also waits until the state logger knows whether it is enabled, so that it misses nothing. */
export const prepareToDraw = async () => {
  await Promise.all([stateLogger.syncIsEnabled(), waitForFonts()]);
};
