import { nativeAssets } from "@/components/images/nativeAssets";
import { emojiData } from "@/referenceData/emoji/emojiData";
import { lazily } from "@/utils/lazily";

const makeCategories = () => {
  const allowed = emojiData
    .filter(({ isAllowedGroupEmoji }) => isAllowedGroupEmoji)
    .toSorted((a, b) => a.sortOrder - b.sortOrder);
  const pick = (...categories: string[]) =>
    categories.flatMap((category) => allowed.filter((record) => record.category === category));
  return [
    {
      key: "smileys-and-people",
      icon: nativeAssets.iconEmojiCategorySmileysPeople,
      emojis: pick("Smileys & Emotion", "People & Body"),
    },
    {
      key: "animals-and-nature",
      icon: nativeAssets.iconEmojiCategoryAnimalsNature,
      emojis: pick("Animals & Nature"),
    },
    { key: "food-and-drink", icon: nativeAssets.iconEmojiCategoryFoodDrink, emojis: pick("Food & Drink") },
    { key: "activity", icon: nativeAssets.iconEmojiCategoryActivity, emojis: pick("Activities") },
    {
      key: "travel-and-places",
      icon: nativeAssets.iconEmojiCategoryTravelPlaces,
      emojis: pick("Travel & Places"),
    },
    { key: "objects", icon: nativeAssets.iconEmojiCategoryObjects, emojis: pick("Objects") },
    { key: "symbols", icon: nativeAssets.iconEmojiCategorySymbols, emojis: pick("Symbols") },
    { key: "flags", icon: nativeAssets.iconEmojiCategoryFlags, emojis: pick("Flags") },
  ];
};

export type EmojiCategory = ReturnType<typeof makeCategories>[number];

/** The emoji that can be a group's icon. Skin tones by themselves are left out. */
export const emojisByCategory: readonly EmojiCategory[] = lazily(makeCategories);

export const getRandomGroupEmoji = (): string => {
  const emojis = emojisByCategory.flatMap((category) => category.emojis);
  return emojis[Math.floor(Math.random() * emojis.length)]!.emoji;
};
