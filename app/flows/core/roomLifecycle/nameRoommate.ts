import { skipTr, staticTr, t } from "@/translation/tr";

/** The name of a roommate for use in a sentence, even if they have none. */
export const nameRoommate = (displayName?: string | null): string =>
  displayName ? skipTr(displayName) : staticTr(t("A friend"));
