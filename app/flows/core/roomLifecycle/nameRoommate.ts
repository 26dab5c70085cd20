import { skipTr, staticTr, t } from "@/translation/tr";

/** For sentences about somebody who may have no name. */
export const nameRoommate = (displayName?: string | null): string =>
  displayName ? skipTr(displayName) : staticTr(t("A friend"));
