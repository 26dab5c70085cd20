import { abbreviateNumber } from "@/translation/abbreviateNumber";

export const formatHighScore = (value: number): string =>
  value < 1_000_000 ? String(value) : abbreviateNumber(value);
