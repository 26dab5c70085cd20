import type { ScreenView } from "./phone.types";

export type { ScreenView };

/** No analytics service is part of this build, so on phones nothing comes of it yet. */
export const logScreenView = (_view: ScreenView): void => undefined;
