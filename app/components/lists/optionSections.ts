/*
 * Prepares sections of options for a picker and filters them by a search text. The outer call does
 * the costly part, building an index per section, and returns a function that can run at each
 * keystroke. Call it again when the sections or the selected key change.
 */
import type { ReactNode } from "react";
import { createWordIndex } from "./createWordIndex";

export type OptionItem = { key: string; label: string; art?: ReactNode };
export type OptionSection = { key: string; label?: string; data: OptionItem[] };

/**
 * If a key occurs twice, the later item wins.
 */
export const optionsByKey = (sections: OptionSection[]) =>
  new Map(sections.flatMap(({ data }) => data.map((item) => [item.key, item] as const)));

/** Searches each section by itself. The selected item is left out, because it is shown above the sections. */
export const searchableSections = (sections: OptionSection[], selectedKey: string | undefined) => {
  const shelves = sections.map((section) => {
    const data = section.data.filter(({ key }) => key !== selectedKey);
    return {
      section: { ...section, data },
      items: optionsByKey([{ ...section, data }]),
      index: createWordIndex(data.map(({ key, label }) => [key, label] as const)),
    };
  });

  return (searchText: string): OptionSection[] => {
    // A blank search keeps sections that have no items; a real search drops them.
    if (searchText.trim() === "") return shelves.map(({ section }) => section);
    return shelves
      .map(({ section, items, index }) => ({
        ...section,
        data: index.search(searchText).flatMap((key) => items.get(key) ?? []),
      }))
      .filter(({ data }) => data.length > 0);
  };
};
