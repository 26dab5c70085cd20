import type { AvatarItem } from "@/components/avatar/avatarItems";
import { rel } from "@/components/tokens/sizes";
import { gemCostHeight } from "@/flows/core/gems/GemCost";
import type { AvatarEditorCategory } from "./avatarCategories";

export const numColumns = 4;
export const cellSizes = { avatar: rel(64), border: rel(4), gap: rel(4), margin: rel(8), rowGap: rel(16) };

export type AvatarGridCell = {
  key: string;
  /** Undefined for the cell that takes the item off. */
  item?: AvatarItem;
  /** For screen readers. */
  name?: string;
  selected: boolean;
  /** The avatar as the cell shows it, and as it is after a tap on the cell. */
  nextAvatar: number[];
  bought: boolean;
};

type Choice = {
  avatarItems: readonly AvatarItem[];
  avatar: readonly number[];
  entry: AvatarEditorCategory;
  selectedColor: AvatarItem | undefined;
  boughtIds: ReadonlySet<number>;
};

/** The avatar's items outside of the category that is being edited. */
export const getRest = ({ avatarItems, avatar, entry }: Pick<Choice, "avatar" | "avatarItems" | "entry">) => {
  const chosen = [entry.category, entry.colorCategory];
  return avatar.filter((id) => {
    const item = avatarItems.find((each) => each.id === id);
    return item && !chosen.includes(item.category);
  });
};

/** The path of a picture describes it: "hair/bob/color" is a bob that can have any colour. */
const wordsFor = ({ assetRoute }: AvatarItem) => assetRoute.slice(1, 3).filter((word) => word !== "color");

export const buildCells = (choice: Choice): AvatarGridCell[] => {
  const { avatarItems, avatar, entry, selectedColor, boughtIds } = choice;
  const rest = getRest(choice);
  const colors = avatarItems.filter(({ category }) => category === entry.colorCategory);
  const isCrossed = entry.hideColorPicker === true && colors.length > 0;

  const toCell = (item: AvatarItem, color: AvatarItem | undefined): AvatarGridCell => ({
    key: isCrossed ? `${item.id}-${color?.id}` : String(item.id),
    item,
    name: [item, ...(isCrossed && color ? [color] : [])].flatMap(wordsFor).join(" "),
    selected: avatar.includes(item.id) && (!isCrossed || !color || avatar.includes(color.id)),
    nextAvatar: [...rest, item.id, ...(color ? [color.id] : [])],
    bought: Boolean(item.gemCost) && boughtIds.has(item.id),
  });
  const cells = avatarItems
    .filter(({ category }) => category === entry.category)
    .flatMap((item) => (isCrossed ? colors : [selectedColor]).map((color) => toCell(item, color)));

  if (!entry.allowsEmpty) return cells;
  const isBare = avatar.length === rest.length;
  return [{ key: "empty", selected: isBare, nextAvatar: rest, bought: false }, ...cells];
};

/** Rows with a price are taller. Known in advance, so that the list need not measure them. */
export const calculateRowLayouts = (cells: readonly AvatarGridCell[]) => {
  const { avatar, border, gap, rowGap } = cellSizes;
  const rows = Array.from({ length: Math.ceil(cells.length / numColumns) }, (_, index) =>
    cells.slice(index * numColumns, (index + 1) * numColumns),
  );
  let offset = 0;
  return rows.map((row, index) => {
    const hasPrice = row.some(({ item }) => item?.gemCost);
    const layout = { length: avatar + 2 * border + (hasPrice ? gap + gemCostHeight : 0), offset, index };
    offset += layout.length + rowGap;
    return layout;
  });
};
