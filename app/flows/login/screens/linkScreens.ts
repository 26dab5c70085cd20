import type { ComponentType } from "react";
import { LinkEmailCodeHelpScreen } from "./code/LinkEmailCodeHelpScreen";
import { LinkEmailCodeScreen } from "./code/LinkEmailCodeScreen";
import { LinkEmailScreen } from "./code/LinkEmailScreen";
import { NoWifiScreen } from "./notices/NoWifiScreen";
import { TooManyAttemptsScreen } from "./notices/TooManyAttemptsScreen";

/** The screens on which a signed-in guest adds an e-mail address, by route name. */
export const linkScreens = {
  ENTER_EMAIL: LinkEmailScreen,
  ENTER_CODE: LinkEmailCodeScreen,
  ENTER_CODE_HELP: LinkEmailCodeHelpScreen,
  TOO_MANY_ATTEMPTS: TooManyAttemptsScreen,
  NO_WIFI: NoWifiScreen,
} satisfies Record<string, ComponentType>;
