import { skipTr, staticTr, t } from "@/translation/tr";

/** What a group is called, also in the middle of a sentence. */
export const nameGroup = ({ name }: { name?: string | null }): string =>
  name ? skipTr(name) : staticTr(t("Unnamed group"));
