/*
 * Picks the row component for a curation by its display type and hands it the remaining props.
 */
import { createElement, memo, type ComponentType } from "react";
import type { CurationDisplayType } from "@/referenceData/enums.generated";
import type { CurationRowProps } from "./cardRow";
import { CurationList, CurationListMatching } from "./createCurationList";
import { CurationListWithDigits } from "./CurationListWithDigits";
import { FeaturedGameList } from "./FeaturedGameList";

/**
 * `Record` makes the compiler ask for an entry here as soon as the enum gains a display type.
 */
const curationItemComponents: Record<CurationDisplayType, ComponentType<CurationRowProps>> = {
  FEATURED: FeaturedGameList,
  ALL_GAMES: CurationList,
  SIMPLE_LIST: CurationList,
  FIND_TEAMMATE: CurationListMatching,
  TOP: CurationListWithDigits,
};

type CurationRowOfKindProps = CurationRowProps & { displayType: CurationDisplayType | null };

/** A type that this version does not know is drawn as a plain row. */
export const CurationRow = memo(function CurationRow({ displayType, ...list }: CurationRowOfKindProps) {
  // A null type ends the `&&` early and an unknown one finds no entry; both are falsy, so `||`
  // falls through to `CurationList`.
  return createElement((displayType && curationItemComponents[displayType]) || CurationList, list);
});
