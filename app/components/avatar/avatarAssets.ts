/*
 * Turns the items an avatar wears into the file names of its pictures: one per layer, from the
 * lowest to the highest, and two forms of the background. The hook looks the avatar's ids up in
 * the catalogue and hands the items to a pure function, which finds them by category and builds
 * names from the parts of their routes.
 */
import { useMemo } from "react";
import type { Avatar } from "@/referenceData/avatar";
import type { AvatarItemCategory } from "@/referenceData/enums.generated";
import { useAvatarItemsQuery, type AvatarItem } from "./avatarItems";

export type AvatarAssets = {
  background: string | null;
  backgroundFull: string | null;
  /** The lowest first. */
  layers: string[];
};

const fileName = (segments: (string | null | undefined)[], extension: "png" | "jpg") =>
  `${segments.join("-")}.${extension}`;

export const getAvatarAssets = (items: readonly AvatarItem[]): AvatarAssets => {
  // A later item of the same category replaces an earlier one, so of two hats the second is worn.
  const worn = new Map(items.map((item) => [item.category, item]));
  const routeOf = (category: AvatarItemCategory) => worn.get(category)?.assetRoute;

  const whole = (category: AvatarItemCategory) => routeOf(category);

  /** The last part of a shape's route is its default colour: the chosen colour replaces it. */
  const colored = (shape: AvatarItemCategory, color: AvatarItemCategory) => {
    // An empty route still counts as present here. Only a category that is not worn makes the
    // layer disappear.
    const [shapeRoute, colorRoute] = [routeOf(shape), routeOf(color)];
    return shapeRoute && colorRoute && [...shapeRoute.slice(0, -1), colorRoute.at(-1)];
  };

  /** Most beards have a picture for each kind of mouth. */
  const facialHair = () => {
    const [shape, color] = [routeOf("V2_FACIAL_HAIR_SHAPE"), routeOf("V2_FACIAL_HAIR_COLOR")];
    const mouth = worn.get("V2_MOUTH");
    if (!shape || !color || !mouth) return undefined;
    // With mouth set "wide" and colour "grey", "beard full black calm" becomes
    // "beard-full-grey-wide".
    const set = shape.at(-1) === "default" ? "default" : mouth.facialHairSet;
    return [...shape.slice(0, -2), color.at(-1), set];
  };

  // This is the drawing order, so moving a line changes what covers what. The mouth takes the
  // skin's colour.
  const layers = [
    colored("V2_BASE_SHAPE", "V2_BASE_COLOR"),
    whole("V2_BLUSH"),
    colored("V2_EYEBROW_SHAPE", "V2_EYEBROW_COLOR"),
    colored("V2_EYE_SHAPE", "V2_EYE_COLOR"),
    colored("V2_MOUTH", "V2_BASE_COLOR"),
    whole("V2_OUTFIT"),
    facialHair(),
    colored("V2_HAIR_SHAPE", "V2_HAIR_COLOR"),
    whole("V2_ACCESSORIES"),
  ];
  // "background violet square" is cut to "background violet", from which both names are made.
  const scene = routeOf("V2_BACKGROUND")?.slice(0, -1);
  return {
    background: scene ? fileName([...scene, "square"], "png") : null,
    backgroundFull: scene ? fileName([...scene, "full"], "jpg") : null,
    layers: layers.flatMap((segments) => (segments ? [fileName(segments, "png")] : [])),
  };
};

export const useAvatarAssets = (avatar: Avatar): AvatarAssets & { items: AvatarItem[] } => {
  const { avatarItems } = useAvatarItemsQuery({ fetchPolicy: "cache-first" });
  return useMemo(() => {
    // Empty slots and ids that the catalogue lacks match nothing and are skipped.
    const items = avatar.flatMap((id) => avatarItems.find((item) => item.id === id) ?? []);
    return { ...getAvatarAssets(items), items };
  }, [avatar, avatarItems]);
};
