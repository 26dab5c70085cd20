/*
 * Names a group for use in texts; null and empty names count as unnamed.
 */
import { skipTr, staticTr, t } from "@/translation/tr";

export const nameGroup = ({ name }: { name?: string | null }): string =>
  name ? skipTr(name) : staticTr(t("Unnamed group"));
