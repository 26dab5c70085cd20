import type { ScreenView } from "./phone.types";

export type { ScreenView };

/** Does nothing yet: the app has no analytics service. */
export const logScreenView = (_view: ScreenView): void => undefined;
