/*
 * Turns the interest catalog into rows for the chooser's lists: by category, by the user's choice
 * or by search. Each path first looks up ids in the catalog, and categories and search results are
 * then cut into groups of limited size.
 */
import type { InterestCategory } from "@/referenceData/enums.generated";
import { orderedInterestCategories } from "../../interests/interestCategories";
import { type getInterestData, sortInterests, type Interest } from "../../interests/interestData";

/** Drawn as one row of the list. */
export type InterestGroup = Interest[];

type SearchSection = { key: InterestCategory; data: InterestGroup[] };

type Catalog = ReturnType<typeof getInterestData>;

const GROUP_SIZE = 50;

/**
 * 120 items with size 50 make 3 groups of 50, 50 and 20. An empty list makes no group at all.
 */
const splitIntoGroups = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, index) =>
    list.slice(index * size, (index + 1) * size),
  );

/**
 * Keeps the order of the ids and skips those that the catalog does not know, since `flatMap` turns
 * an empty array into nothing.
 */
const find = ({ byId }: Catalog, ids: Iterable<number>) => [...ids].flatMap((id) => byId[id] ?? []);

export const groupsOfCategory = (catalog: Catalog, category: InterestCategory): InterestGroup[] =>
  splitIntoGroups(find(catalog, catalog.byCategoryOrderedIds[category]), GROUP_SIZE);

/**
 * One group of any length, even an empty one. `find` returns a new array, so sorting in place
 * leaves the catalog and the choice untouched.
 */
export const groupsOfChosen = (catalog: Catalog, chosen: Iterable<number>): InterestGroup[] => [
  find(catalog, chosen).sort(sortInterests),
];

/**
 * Within a category the order of the search index is kept. Categories without a match are left
 * out, so a search without results gives an empty list, and the screen can show its message.
 */
export const searchInterests = (catalog: Catalog, searchText: string): SearchSection[] => {
  const found = find(catalog, catalog.searchIndex.search(searchText));
  return orderedInterestCategories
    .map((key) => ({
      key,
      data: splitIntoGroups(
        found.filter(({ category }) => category === key),
        GROUP_SIZE,
      ),
    }))
    .filter(({ data }) => data.length > 0);
};
