/*
 * Checks what a search shows: which sections remain, and in which order their items stand. Denmark
 * is the selected item throughout, so "den" finds nothing.
 */
import { searchableSections, type OptionSection } from "./optionSections";

const countries = (...labels: string[]) => labels.map((label) => ({ key: label, label }));
const sections: OptionSection[] = [
  { key: "top", label: "Top", data: countries("Denmark", "Portugal") },
  {
    key: "all",
    label: "All",
    data: countries("Åland Islands", "French Polynesia", "Poland", "Côte d'Ivoire"),
  },
];

// "po" puts Poland before French Polynesia, because the match is its first word, not its second.
// "gal" fails, as it stands inside a word. "…" is not blank but holds no words.
it.each([
  ["  ", [["Portugal"], ["Åland Islands", "French Polynesia", "Poland", "Côte d'Ivoire"]]],
  ["po", [["Portugal"], ["Poland", "French Polynesia"]]],
  ["gal", []],
  ["aland", [["Åland Islands"]]],
  ["IVO cote", [["Côte d'Ivoire"]]],
  ["den", []],
  ["…", []],
])("the search for '%s' shows the sections %j, without the selected Denmark", (searchText, expected) => {
  const found = searchableSections(sections, "Denmark")(searchText);
  expect(found.map(({ data }) => data.map(({ label }) => label))).toEqual(expected);
});
