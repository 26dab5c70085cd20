import type { InterestCategory } from "@/referenceData/enums.generated";
import { orderedInterestCategories } from "../../interests/interestCategories";
import { type getInterestData, sortInterests } from "../../interests/interestData";
import { toGroups, toLines, type InterestGroup } from "./pillWall";

type SearchSection = { key: InterestCategory; data: InterestGroup[] };

type Catalog = ReturnType<typeof getInterestData>;

const find = ({ byId }: Catalog, ids: Iterable<number>) => [...ids].flatMap((id) => byId[id] ?? []);

export const groupsOfCategory = (
  catalog: Catalog,
  category: InterestCategory,
  width: number,
): InterestGroup[] => toGroups(find(catalog, catalog.byCategoryOrderedIds[category]), width);

export const groupsOfChosen = (
  catalog: Catalog,
  chosen: Iterable<number>,
  width: number,
): InterestGroup[] => [toLines(find(catalog, chosen).sort(sortInterests), width)];

export const searchInterests = (catalog: Catalog, searchText: string, width: number): SearchSection[] => {
  const found = find(catalog, catalog.searchIndex.search(searchText));
  return orderedInterestCategories
    .map((key) => ({
      key,
      data: toGroups(
        found.filter(({ category }) => category === key),
        width,
      ),
    }))
    .filter(({ data }) => data.length > 0);
};
