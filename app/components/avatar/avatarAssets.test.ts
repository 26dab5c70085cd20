/*
 * Follows avatar items from the server's answer to picture addresses: what the catalogue keeps and
 * in which order, how worn items become layer names, and how names and ids become addresses. One
 * builder makes items as the server sends them, with nullable fields, the other makes them as the
 * layer code takes them. The first test goes through the cache of the GraphQL client, the rest
 * call plain functions.
 */
import { client } from "@/graphql/client";
import { AvatarItemsDocument } from "@/graphql/documents.generated";
import type { AvatarItemCategory } from "@/referenceData/enums.generated";
import { avatarAssetUrl, avatarUrl } from "./avatarAddresses";
import { getAvatarAssets } from "./avatarAssets";
import { useAvatarItemsQuery, type AvatarItem } from "./avatarItems";

/**
 * `fields` is spread last, so a case names just the values that matter to it, and the price and
 * order it leaves out count as 0.
 */
const served = (id: number, category: AvatarItemCategory, fields: Partial<AvatarItem> = {}) => ({
  __typename: "AvatarItem" as const,
  id,
  category,
  assetRoute: null,
  gemCost: 0,
  pickerColor: null,
  editorOrder: 0,
  facialHairSet: null,
  ...fields,
});

/**
 * A route is written as words, so "hair bob black" gives three parts. The shared id 1 does no
 * harm, because layers are chosen by category alone.
 */
const item = (
  category: AvatarItemCategory,
  route: string,
  facialHairSet: string | null = null,
): AvatarItem => ({
  ...served(1, category),
  assetRoute: route ? route.split(" ") : [],
  pickerColor: [],
  facialHairSet,
});

test("the catalogue holds what can be worn today, the cheapest first", () => {
  // Price decides before `editorOrder`: 4 and 2 are both free and have orders 1 and 2, then come 5
  // for 10 gems and 1 for 50. Item 3 drops out because its category does not start with "V2_".
  const nodes = [
    served(1, "V2_HAIR_SHAPE", { gemCost: 50 }),
    served(2, "V2_HAIR_SHAPE", { editorOrder: 2 }),
    served(3, "HEADGEAR"),
    served(4, "V2_OUTFIT", { editorOrder: 1 }),
    { ...served(5, "V2_BLUSH", { gemCost: 10 }), assetRoute: ["blush", null, "red"], pickerColor: [null] },
  ];
  client.writeQuery({
    query: AvatarItemsDocument,
    data: { avatarItems: { __typename: "AvatarItemsConnection", nodes } },
  });
  const { avatarItems } = useAvatarItemsQuery.read({});
  expect(avatarItems.map(({ id }) => id)).toEqual([4, 2, 5, 1]);
  expect(avatarItems[2]).toMatchObject({ assetRoute: ["blush", "red"], pickerColor: [] });
  expect(avatarItems[2]).not.toHaveProperty("__typename");
});

/**
 * The items are not in drawing order, so the expected layers show that the order comes from the
 * categories. The cases below pick items by index, so a new item belongs at the end.
 */
const face = [
  item("V2_BACKGROUND", "background violet square"),
  item("V2_HAIR_SHAPE", "hair bob black"),
  item("V2_HAIR_COLOR", "hair color red"),
  item("V2_ACCESSORIES", "hat top"),
  item("V2_BASE_SHAPE", "base round pale"),
  item("V2_BASE_COLOR", "base color brown"),
  item("V2_MOUTH", "mouth smile pale", "wide"),
  item("V2_OUTFIT", "outfit hoodie"),
];
const beard = [
  item("V2_FACIAL_HAIR_SHAPE", "beard full black calm"),
  item("V2_FACIAL_HAIR_COLOR", "beard color grey"),
];

// In the first case "mouth smile pale" loses "pale" and gets "brown" from the base colour. The
// full beard loses its last two parts and gets "grey" and the mouth's "wide", whereas a last part
// of "default" stays.
test.each<[string, AvatarItem[], string[]]>([
  [
    "in their order, each in its own colour",
    face,
    ["base-round-brown.png", "mouth-smile-brown.png", "outfit-hoodie.png", "hair-bob-red.png", "hat-top.png"],
  ],
  ["with a beard that leaves room for the mouth", [face[6]!, ...beard], ["beard-full-grey-wide.png"]],
  [
    "with a beard that suits every mouth",
    [face[6]!, item("V2_FACIAL_HAIR_SHAPE", "beard none black default"), beard[1]!],
    ["beard-none-grey-default.png"],
  ],
  [
    "without shapes that have no colour, and without a beard that has no mouth",
    [face[1]!, face[4]!, ...beard],
    [],
  ],
  ["with the later of two hats", [face[3]!, item("V2_ACCESSORIES", "hat cap")], ["hat-cap.png"]],
  ["with a gap for a colour that has no name", [face[1]!, item("V2_HAIR_COLOR", "")], ["hair-bob-.png"]],
])("layers come %s", (_, items, layers) => {
  expect(getAvatarAssets(items).layers).toEqual(layers);
});

test("backgrounds are square or wide and come from the web app's host, whole avatars from the host of assets", () => {
  const { background, backgroundFull } = getAvatarAssets(face);
  // The `v=3` in these patterns repeats `avatarAssetsVersion` and has to be raised with it.
  expect(avatarAssetUrl(background!)).toMatch(/\/avatar\/background-violet-square\.png\?size=600x600&v=3$/);
  expect(avatarAssetUrl(backgroundFull!)).toMatch(
    /\/avatar\/background-violet-full\.jpg\?size=1200x600&v=3$/,
  );
  expect(getAvatarAssets([])).toEqual({ background: null, backgroundFull: null, layers: [] });

  // The null is an empty slot: it is left out before the ids are joined, so it leaves no double
  // hyphen.
  expect(avatarUrl([336, 103, null, 335])).toMatch(/^https:\/\/assets[^/]+\/avatar\/336-103-335\.jpg\?v=3$/);
  expect(avatarUrl([])).toMatch(/\/avatar\/\.jpg\?v=3$/);
});
