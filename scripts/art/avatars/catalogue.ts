/** The items for avatars, with their prices and the names of their pictures. */
import type { CatalogueItem } from "../../../backend/media/avatars";
import { backdrops } from "./backdrops";
import { eyeColors, hairColors, skinColors, type Tones } from "./colors";
import { eyes, heads } from "./face";

type Choice = { name: string; gemCost?: number; facialHairSet?: string };

type Shelf = {
  category: string;
  /** Users' avatars contain these ids, so they must never change: add new choices at the end. */
  firstId: number;
  step?: 1 | -1;
  route: (name: string) => string[];
  choices: Choice[];
  swatches?: Record<string, Tones>;
};

const free = (names: string[]): Choice[] => names.map((name) => ({ name }));
const priced = (gemCost: number, names: string[]): Choice[] => names.map((name) => ({ name, gemCost }));

export const hairStyles = {
  short: "shortFlat",
  curls: "curly",
  bob: "bob",
  fro: "fro",
  straight: "straight01",
  wave: "shortWaved",
  bun: "bun",
  caesar: "theCaesar",
  strand: "straightAndStrand",
  twists: "dreads01",
  shaggy: "shaggy",
  fringe: "miaWallace",
  curvy: "curvy",
  round: "shortRound",
  locks: "dreads",
  quiff: "frizzle",
  sides: "sides",
  mullet: "shaggyMullet",
  long: "longButNotTooLong",
  hijab: "hijab",
  turban: "turban",
  beanie: "winterHat02",
  spikes: "dreads02",
  undercut: "shavedSides",
  ruffled: "shortCurly",
  parted: "theCaesarAndSidePart",
  sleek: "straight02",
  band: "froBand",
  flowers: "frida",
  cat: "winterHat04",
  earflaps: "winterHat1",
  hat: "hat",
};

export const beards = { stubble: "beardLight", full: "beardMedium", majestic: "beardMajestic" };
export const moustaches = { curled: "moustacheFancy", walrus: "moustacheMagnum" };

export const browStyles = {
  soft: "defaultNatural",
  plain: "default",
  flat: "flatNatural",
  raised: "raisedExcited",
  high: "raisedExcitedNatural",
  worried: "sadConcerned",
  cheeky: "upDown",
  stern: "angryNatural",
};

/** The drawing of each mouth, and the shape that a beard needs around it. */
export const mouthStyles = {
  smile: ["smile", "smile"],
  grin: ["default", "smile"],
  gentle: ["twinkle", "calm"],
  calm: ["serious", "calm"],
  tongue: ["tongue", "wide"],
  teeth: ["grimace", "wide"],
  sad: ["sad", "calm"],
  shout: ["screamOpen", "wide"],
  surprised: ["concerned", "wide"],
} as const;

/** The drawing of each cut of clothes, and its print. */
export const outfitCuts: Record<string, [drawing: string, print?: string]> = {
  hoodie: ["hoodie"],
  crew: ["shirtCrewNeck"],
  vneck: ["shirtVNeck"],
  scoop: ["shirtScoopNeck"],
  overall: ["overall"],
  collar: ["collarAndSweater"],
  blazer: ["blazerAndShirt"],
  suit: ["blazerAndSweater"],
  bear: ["graphicShirt", "bear"],
  pizza: ["graphicShirt", "pizza"],
  gem: ["graphicShirt", "diamond"],
  bat: ["graphicShirt", "bat"],
};

const outfits: Choice[] = [
  ...free([
    "hoodie-violet",
    "crew-cyan",
    "vneck-pink",
    "scoop-mint",
    "overall-sun",
    "collar-red",
    "hoodie-night",
    "crew-snow",
  ]),
  ...free([
    "vneck-leaf",
    "scoop-red",
    "overall-cyan",
    "collar-night",
    "hoodie-pink",
    "crew-sun",
    "vneck-night",
    "scoop-sand",
  ]),
  ...priced(50, ["hoodie-mint", "collar-sand", "overall-pink", "blazer-night"]),
  ...priced(150, ["blazer-violet", "suit-red", "suit-cyan"]),
  ...priced(250, ["bear-sun", "pizza-night", "gem-violet", "bat-red"]),
];

export const glasses: Record<string, string> = {
  round: "round",
  reading: "prescription02",
  slim: "prescription01",
  shades: "sunglasses",
  cool: "wayfarers",
  oval: "kurt",
  patch: "eyepatch",
};

/** Objects that are worn on the head: [object, size, height, rotation]. */
export const headwear: Record<string, [string, number, number, number?]> = {
  crown: ["crown", 84, 20],
  tophat: ["top-hat", 78, 18],
  graduate: ["graduation-cap", 118, 24],
  ribbon: ["ribbon", 66, 26],
};

const accessories: Choice[] = [
  ...free(["round-ink", "reading-ink", "shades-ink", "slim-rose", "round-gold"]),
  ...priced(50, ["cool-ink", "oval-rose", "reading-sky", "patch-ink"]),
  ...priced(150, ["headphones-snow", "headphones-rose", "headset-snow", "headset-sky"]),
  ...priced(300, ["ribbon", "graduate", "tophat"]),
  ...priced(500, ["crown"]),
];

/** Colours that are chosen by a swatch. They are free unless `costs` has a price. */
const colorShelf = (
  category: string,
  firstId: number,
  group: string,
  swatches: Record<string, Tones>,
  { step = 1, costs = {} }: { step?: 1 | -1; costs?: Record<string, number> } = {},
): Shelf => ({
  category,
  firstId,
  step,
  route: (name) => [group, "color", name],
  choices: Object.keys(swatches).map((name) => ({ name, gemCost: costs[name] })),
  swatches,
});

const shelves: Shelf[] = [
  {
    category: "V2_BACKGROUND",
    firstId: 103,
    route: (name) => ["background", name, "square"],
    choices: [
      ...free(Object.keys(backdrops).slice(0, 7)),
      ...priced(100, ["arcade", "party"]),
      ...priced(250, ["beach", "space", "forest"]),
    ],
  },
  {
    category: "V2_BASE_SHAPE",
    firstId: 336,
    route: (name) => ["base", name, "color"],
    choices: free(Object.keys(heads)),
  },
  colorShelf("V2_BASE_COLOR", 335, "base", skinColors, {
    step: -1,
    costs: { lilac: 200, mint: 200, bubblegum: 200 },
  }),
  {
    category: "V2_BLUSH",
    firstId: 670,
    route: (name) => ["blush", name],
    choices: [...free(["rosy", "peachy", "freckles", "plum"]), ...priced(50, ["stars", "stripes"])],
  },
  {
    category: "V2_EYE_SHAPE",
    firstId: 339,
    route: (name) => ["eyes", name, "color"],
    choices: [...free(Object.keys(eyes).filter((name) => name !== "smitten")), ...priced(150, ["smitten"])],
  },
  colorShelf("V2_EYE_COLOR", 362, "eyes", eyeColors),
  {
    category: "V2_EYEBROW_SHAPE",
    firstId: 356,
    step: -1,
    route: (name) => ["eyebrows", name, "color"],
    choices: free(Object.keys(browStyles)),
  },
  colorShelf("V2_EYEBROW_COLOR", 271, "eyebrows", hairColors, { step: -1 }),
  {
    category: "V2_MOUTH",
    firstId: 578,
    route: (name) => ["mouth", name, "color"],
    choices: Object.entries(mouthStyles).map(([name, [, facialHairSet]]) => ({ name, facialHairSet })),
  },
  {
    category: "V2_OUTFIT",
    firstId: 569,
    step: -1,
    route: (name) => ["outfit", ...name.split("-")],
    choices: outfits,
  },
  {
    category: "V2_HAIR_SHAPE",
    firstId: 480,
    route: (name) => ["hair", name, "color"],
    choices: Object.keys(hairStyles).map((name, index) => ({
      name,
      gemCost: index < 22 ? 0 : index < 28 ? 50 : 200,
    })),
  },
  colorShelf("V2_HAIR_COLOR", 477, "hair", hairColors, { step: -1 }),
  {
    category: "V2_FACIAL_HAIR_SHAPE",
    firstId: 521,
    // A beard has a picture for each mouth, a moustache has one for all.
    route: (name) => ["facialhair", name, "color", name in moustaches ? "default" : "mouth"],
    choices: free([...Object.keys(beards), ...Object.keys(moustaches)]),
  },
  colorShelf("V2_FACIAL_HAIR_COLOR", 529, "facialhair", hairColors),
  {
    category: "V2_ACCESSORIES",
    firstId: 280,
    route: (name) => ["accessories", ...name.split("-")],
    choices: accessories,
  },
];

export const avatarItems: CatalogueItem[] = shelves.flatMap(
  ({ category, firstId, step = 1, route, choices, swatches }) =>
    choices.map(({ name, gemCost = 0, facialHairSet = null }, index) => {
      const tones = swatches?.[name];
      return {
        id: firstId + index * step,
        category,
        assetRoute: route(name),
        gemCost,
        pickerColor: tones ? [tones.light ?? "", tones.main ?? ""] : null,
        editorOrder: index,
        facialHairSet,
      };
    }),
);
