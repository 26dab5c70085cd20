/*
 * Checks the avatar drawings against the real catalogue instead of made-up items. Layer names are
 * put together from the asset routes of the items, then drawn as PNG and compared by their bytes.
 * The catalogue is read while the module loads, because `it.each` needs its names before any test
 * runs.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { loadAvatarPictures } from "./avatarPictures";
import type { CatalogueItem } from "./avatars";

const folder = join(__dirname, "../../assets/avatars");
const { items, onboardingAvatars } = JSON.parse(readFileSync(join(folder, "catalogue.json"), "utf8")) as {
  items: CatalogueItem[];
  onboardingAvatars: number[][];
};
const pictures = loadAvatarPictures(folder);

const inCategory = (category: string) => items.filter((item) => item.category === `V2_${category}`);

/** The first shape in every colour, and every shape in the first colour. */
const recolored = (shapes: string, colors: string): string[] => {
  // A colour is the last segment of its route. For shapes that segment is dropped below, since the
  // tone takes its place.
  const tones = inCategory(colors).map(({ assetRoute }) => assetRoute.at(-1) ?? "");
  const forms = inCategory(shapes).map(({ assetRoute }) => assetRoute.slice(0, -1).join("-"));
  // Five shapes and four colours give 4 + 5 = 9 names instead of 20 combinations. The first shape
  // in the first colour occurs twice, so 8 of them differ.
  return [...tones.map((tone) => `${forms[0]}-${tone}`), ...forms.map((form) => `${form}-${tones[0]}`)];
};

const whole = (category: string) => inCategory(category).map(({ assetRoute }) => assetRoute.join("-"));

const beards = inCategory("FACIAL_HAIR_SHAPE").flatMap(({ assetRoute }) => {
  const rooms = new Set(inCategory("MOUTH").map((mouth) => mouth.facialHairSet));
  // A beard with the set "default" fits around any mouth; the others need a drawing for each set
  // that the mouths name.
  const sets = assetRoute.at(-1) === "default" ? ["default"] : [...rooms];
  return sets.map((set) => [...assetRoute.slice(0, -2), "brown", set].join("-"));
});

it.each([
  ["heads", recolored("BASE_SHAPE", "BASE_COLOR")],
  ["eyes", recolored("EYE_SHAPE", "EYE_COLOR")],
  ["eyebrows", recolored("EYEBROW_SHAPE", "EYEBROW_COLOR")],
  ["mouths for every skin", recolored("MOUTH", "BASE_COLOR")],
  ["hair", recolored("HAIR_SHAPE", "HAIR_COLOR")],
  ["beards around every mouth", beards],
  ["clothes", whole("OUTFIT")],
  ["cheeks", whole("BLUSH")],
  ["accessories", whole("ACCESSORIES")],
  ["square backgrounds", whole("BACKGROUND")],
  ["wide backgrounds", whole("BACKGROUND").map((name) => name.replace(/square$/, "full"))],
])("draws all %s of the catalogue", async (_, names) => {
  // An empty list would pass all the checks below, for example after a category got another name.
  expect(names.length).toBeGreaterThan(2);
  const drawn = await Promise.all(names.map((name) => pictures.layer(name, "png")));
  // Compares names rather than a count, so that a failure lists the missing pictures.
  expect(names.filter((_name, index) => !drawn[index])).toEqual([]);
  const looks = new Set(drawn.map((picture) => picture?.toString("base64")));
  // Equal bytes under two names would mean that a shape or colour has no effect. Names that occur
  // twice count once.
  expect(looks.size).toBe(new Set(names).size);
});

// Every object inherits "constructor" and "toString", so a plain lookup would find something under
// these names.
it.each(["hair-bob-constructor", "hair-constructor-brown", "background-violet-toString", "hair-bob", "x"])(
  "has no picture %s",
  async (name) => {
    expect(await pictures.layer(name, "png")).toBeNull();
  },
);

it("draws people who differ, without unknown items and shapes that have no colour", async () => {
  const people = await Promise.all(onboardingAvatars.map((ids) => pictures.flat(ids, "png")));
  expect(new Set(people.map((picture) => picture.toString("base64"))).size).toBe(onboardingAvatars.length);

  const [person = []] = onboardingAvatars;
  const hairColor = inCategory("HAIR_COLOR").map(({ id }) => id);
  const hairShape = inCategory("HAIR_SHAPE").map(({ id }) => id);
  const without = (ids: number[]) =>
    pictures.flat(
      person.filter((id) => !ids.includes(id)),
      "png",
    );
  // Hair without a colour must look like no hair at all.
  expect(await without(hairColor)).toEqual(await without([...hairColor, ...hairShape]));
  expect(await pictures.flat([...person, 999_999], "png")).toEqual(people[0]);
});
