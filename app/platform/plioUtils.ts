import { requireOptionalNativeModule } from "expo";
import { getRandomId } from "./randomValues";
import type { PlioUtilsModule } from "./nativeModules.types";

export type { PlioUtilsModule };

const native = requireOptionalNativeModule<PlioUtilsModule>("PlioUtilsModule");

/** Without the native module each start of the scripts counts as a new process. */
export const PlioUtils: PlioUtilsModule = native ?? {
  nativeSessionId: getRandomId(),
  upsertIsNativeColdBoot: async () => true,
};
