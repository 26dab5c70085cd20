import { loadFonts } from "@/components/tokens/loadFonts";
import { stateLogger } from "@/devTools/menu/stateLogger";
import { logAnything } from "@/logging/logAnything";
import { wait } from "@/utils/wait";

const PATIENCE = 2000;

/** Texts drawn before their fonts are there keep the phone's own, but a slow font must not hold the app back. */
const waitForFonts = () => {
  const loaded = loadFonts().catch((err: unknown) =>
    logAnything("UNEXPECTED_EVENT", { action: "FONTS", msg: "FAILED_TO_LOAD", err }),
  );
  return Promise.race([loaded, wait(PATIENCE)]);
};

/** The text logs must know whether to write before anything happens that they should hold. */
export const prepareToDraw = async () => {
  await Promise.all([stateLogger.syncIsEnabled(), waitForFonts()]);
};
