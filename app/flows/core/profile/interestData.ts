import { dynamicTr, msg } from "@/translation/tr";

/** The first few. The whole catalogue comes with the screen on which people choose their interests. */
const texts: Record<number, string> = {
  1: msg("3D Modeling"),
  16: msg("Board Games"),
  58: msg("Gaming"),
  149: msg("Apple Pie"),
};

type Interest = { id: number; finalText: string };

/** What people can be into, in the interface language. */
export const getInterestData = (): { byId: Record<number, Interest | undefined> } => ({
  byId: Object.fromEntries(
    Object.entries(texts).map(([id, text]) => [id, { id: Number(id), finalText: dynamicTr(text) }]),
  ),
});
