import { requireOptionalNativeModule } from "expo";
import { getRandomId } from "./randomValues";
import type { PlioUtilsModule } from "./nativeModules.types";

export type { PlioUtilsModule };

const native = requireOptionalNativeModule<PlioUtilsModule>("PlioUtilsModule");

/** Without the native module every run of the scripts counts as a process of its own. */
export const PlioUtils: PlioUtilsModule = native ?? {
  nativeSessionId: getRandomId(),
  upsertIsNativeColdBoot: async () => true,
};
