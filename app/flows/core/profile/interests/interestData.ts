import { createWordIndex } from "@/components/lists/createWordIndex";
import { getDeviceId } from "@/platform/getDeviceId";
import type { InterestCategory } from "@/referenceData/enums.generated";
import { getActiveLanguageCode } from "@/translation/activeLanguage";
import { dynamicTr } from "@/translation/tr";
import { interestShelves, popularity } from "./interestLists";
import { randomNumberGenerator } from "./randomNumberGenerator";

type InterestEntry = {
  id: number;
  category: InterestCategory;
  /** The English text, which is also the key of its translation. */
  translatableText: string | null;
  /** A name that is the same in every language. */
  nonTranslatableText: string | null;
  popularity: number;
  active: boolean;
  createdAt: string;
  updatedAt: string;
};

export type Interest = InterestEntry & { finalText: string };

const entries: readonly InterestEntry[] = interestShelves
  .flatMap(({ category, firstId, texts, isTranslated }) =>
    texts.map((text, index) => ({
      id: firstId + index,
      category,
      translatableText: isTranslated ? text : null,
      nonTranslatableText: isTranslated ? null : text,
      popularity: popularity.get(text) ?? 0,
      active: true,
      createdAt: "2022-03-17T22:36:30.222Z",
      updatedAt: "2022-03-17T22:36:30.222Z",
    })),
  )
  .toSorted((a, b) => a.id - b.id);

export const getTranslatedTextForInterest = (
  translatableText: string | null,
  nonTranslatableText: string | null,
): string => nonTranslatableText || (translatableText ? dynamicTr(translatableText) : "");

/** Popular interests come first. The order of the others differs between phones, so that none is always last. */
const inCatalogOrder = () => {
  const next = randomNumberGenerator(getDeviceId());
  const others = entries
    .filter(({ popularity }) => popularity === 0)
    .map((entry) => [next(), entry] as const);
  return [
    ...entries.filter(({ popularity }) => popularity > 0).toSorted((a, b) => b.popularity - a.popularity),
    ...others.toSorted(([a], [b]) => a - b).map(([, entry]) => entry),
  ];
};

const buildCatalog = () => {
  const interests: Interest[] = inCatalogOrder().map((entry) => ({
    ...entry,
    finalText: getTranslatedTextForInterest(entry.translatableText, entry.nonTranslatableText),
  }));
  const byId: Record<number, Interest | undefined> = Object.fromEntries(
    interests.map((interest) => [interest.id, interest]),
  );
  const byCategoryOrderedIds: Record<InterestCategory, number[]> = {
    ACTIVITIES: [],
    CELEBRITIES: [],
    GAMES: [],
    FOOD: [],
    MOVIES: [],
    MUSIC: [],
    TV_SHOWS: [],
  };
  for (const { id, category } of interests) byCategoryOrderedIds[category].push(id);
  return {
    byId,
    orderedIds: interests.map(({ id }) => id),
    byCategoryOrderedIds,
    searchIndex: createWordIndex(interests.map(({ id, finalText }) => [id, finalText] as const)),
  };
};

let built: { language: string; catalog: ReturnType<typeof buildCatalog> } | undefined;

/** All interests, in the present language of the interface. */
export const getInterestData = () => {
  const language = getActiveLanguageCode();
  if (built?.language !== language) built = { language, catalog: buildCatalog() };
  return built.catalog;
};

type Sorted = Pick<Interest, "category" | "finalText">;

/** Order of the interests on a profile. */
export const sortInterests = (first: Sorted, second: Sorted): number => {
  const [a, b] =
    first.category === second.category
      ? [first.finalText, second.finalText]
      : [first.category, second.category];
  return a < b ? -1 : 1;
};
