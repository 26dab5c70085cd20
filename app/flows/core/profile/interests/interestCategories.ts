/*
 * Holds the order, titles, icons and colours of the interest categories. The Record types make the
 * compiler demand an entry for every category of the enum.
 */
import type { IconName } from "@/components/icons/icons";
import type { InterestCategory } from "@/referenceData/enums.generated";
import { staticTr, t } from "@/translation/tr";

/**
 * The type check refuses unknown categories but does not notice a missing one, so a new category
 * has to be added here by hand.
 */
export const orderedInterestCategories = [
  "ACTIVITIES",
  "GAMES",
  "CELEBRITIES",
  "FOOD",
  "MOVIES",
  "MUSIC",
  "TV_SHOWS",
] as const satisfies InterestCategory[];

/** A function, because the language of the interface can change. */
export const getInterestCategoryTitles = (): Record<InterestCategory, string> => ({
  ACTIVITIES: staticTr(t("Activities")),
  GAMES: staticTr(t("Games")),
  CELEBRITIES: staticTr(t("Celebrities")),
  FOOD: staticTr(t("Food")),
  MOVIES: staticTr(t("Movies")),
  MUSIC: staticTr(t("Music")),
  TV_SHOWS: staticTr(t("TV Shows")),
});

export const interestCategoryIcons: Record<InterestCategory, IconName> = {
  ACTIVITIES: "activities",
  GAMES: "game",
  CELEBRITIES: "star",
  FOOD: "food",
  MOVIES: "movies",
  MUSIC: "music",
  TV_SHOWS: "tv",
};

/**
 * A chip uses its colour either as a background under dark text or, when outlined, for both edge
 * and text.
 */
export const interestCategoryColors: Record<InterestCategory, string> = {
  ACTIVITIES: "#7DE8FF",
  GAMES: "#EAC6FF",
  CELEBRITIES: "#FFFBA4",
  FOOD: "#F9B99E",
  MOVIES: "#BBFFBB",
  MUSIC: "#FF9ED8",
  TV_SHOWS: "#35F3FA",
};
