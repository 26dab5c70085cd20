/** The catalogue of avatar items in `assets/avatars/`. */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import type { Addresses } from "../server/hosts";
import { Refusal } from "../server/refusal";

export type CatalogueItem = {
  id: number;
  category: string;
  assetRoute: string[];
  gemCost: number;
  pickerColor: string[] | null;
  editorOrder: number;
  facialHairSet: string | null;
};

export type Avatars = {
  items: CatalogueItem[];
  /** Ready-made avatars that newcomers choose from. */
  onboardingAvatars: number[][];
  /** Refuses items that do not exist, and those that cost gems and are not owned. */
  checkAvatar: (avatar: number[], ownedItemIds: number[]) => void;
};

/** The address of a picture of the whole person. */
export const getAvatarAddress = ({ http }: Addresses, avatar: number[]) =>
  `${http("assets")}/avatar/${avatar.join("-")}.jpg`;

const MOST_ITEMS = 40;

export const loadAvatars = (folder: string): Avatars => {
  const { items, onboardingAvatars }: Pick<Avatars, "items" | "onboardingAvatars"> = JSON.parse(
    readFileSync(join(folder, "catalogue.json"), "utf8"),
  );
  const costs = new Map(items.map(({ id, gemCost }) => [id, gemCost]));

  return {
    items,
    onboardingAvatars,
    checkAvatar: (avatar, ownedItemIds) => {
      if (avatar.length > MOST_ITEMS || avatar.some((id) => !costs.has(id)))
        throw new Refusal("USER_SAVING_UNKNOWN_AVATAR_ITEM");
      if (avatar.some((id) => costs.get(id) && !ownedItemIds.includes(id)))
        throw new Refusal("USER_SAVING_UNPURCHASED_AVATAR_ITEM");
    },
  };
};
