import "./launch.web";
import type { PlioUtilsModule } from "./nativeModules.types";
import { getRandomId } from "./randomValues";

const SESSION_ID_KEY = "nativeSessionId";

// The browser tab stands for the native process: both stay when the scripts are loaded again.
const knownSessionId = sessionStorage.getItem(SESSION_ID_KEY);
const nativeSessionId = knownSessionId ?? getRandomId();
sessionStorage.setItem(SESSION_ID_KEY, nativeSessionId);

export const PlioUtils: PlioUtilsModule = {
  nativeSessionId,
  upsertIsNativeColdBoot: async () => !knownSessionId,
};
