import type { ScreenView } from "./phone.types";

export const logScreenView = ({ screenName }: ScreenView): void => console.debug("screen:", screenName);
