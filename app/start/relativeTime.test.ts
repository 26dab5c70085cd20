import dayjs from "dayjs";
import "./relativeTime";

const now = dayjs("2026-01-31T12:00:00Z");

it.each([
  [3, "second", "en", "a few seconds ago"],
  [4, "second", "en", "4 seconds ago"],
  [60, "minute", "en", "60 minutes ago"],
  [61, "minute", "en", "an hour ago"],
  [24, "hour", "en", "24 hours ago"],
  [25, "hour", "en", "a day ago"],
  [5, "second", "es", "hace 5 segundos"],
  [21, "second", "ru", "21 секунду назад"],
  [23, "second", "ru", "23 секунды назад"],
] as const)("%d %s(s) ago reads in %s: %s", (count, unit, locale, text) => {
  expect(now.subtract(count, unit).locale(locale).from(now)).toBe(text);
});
