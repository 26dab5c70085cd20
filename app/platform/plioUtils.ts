import { NativeModules } from "react-native";
import { getRandomId } from "./randomValues";
import type { PlioUtilsModule } from "./nativeModules.types";

export type { PlioUtilsModule };

const native: PlioUtilsModule | undefined = NativeModules.PlioUtilsModule;

/** Without the native module every run of the scripts counts as a process of its own. */
export const PlioUtils: PlioUtilsModule = native ?? {
  nativeSessionId: getRandomId(),
  upsertIsNativeColdBoot: async () => true,
};
