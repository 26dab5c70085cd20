/*
 * Supplies the options and the order of a date picker's wheels, and turns a chosen year, month and
 * day into a timestamp. Months count from 0, as in `Date`, while days count from 1. `dayOptions`
 * and `midnightOf` share `daysInMonth`, so the days on offer and the clamped result agree.
 */
import dayjs from "dayjs";
import type { WheelOption } from "./WheelItem";

export type DatePart = "year" | "month" | "date";

const partsByLetter: Record<string, DatePart> = { y: "year", m: "month", d: "date" };

export const getDateFormatOrder = (locale?: string): DatePart[] => {
  // The German pattern "DD.MM.YYYY" splits into "dd", "mm" and "yyyy", giving date, month, year. A
  // locale that is not loaded, or has no `L` format, gives an empty pattern and so the default
  // order.
  const pattern = (locale && dayjs.Ls[locale]?.formats?.L) || "";
  const parts = pattern
    .toLowerCase()
    .split(/[^ymd]+/)
    .filter((piece) => piece !== "")
    .map((piece) => partsByLetter[piece.charAt(0)]!);
  return parts.length === 3 ? parts : ["month", "date", "year"];
};

const YEARS = 100;

export const yearOptions = (lastYear: number): WheelOption[] =>
  Array.from({ length: YEARS }, (_, index) => {
    // Index 0 is 99 years ago and the last index is 0 years ago: 2026 gives 1927 to 2026.
    const yearsAgo = YEARS - 1 - index;
    const year = lastYear - yearsAgo;
    return { key: `year-${yearsAgo}`, value: year, label: String(year) };
  });

export const monthOptions = (): WheelOption[] =>
  Array.from({ length: 12 }, (_, month) => ({
    key: `month-${month}`,
    value: month,
    label: dayjs(new Date(2000, month)).format("MMMM"),
  }));

/**
 * Day 0 of the next month is the last day of this one: year 2008, month 1 gives 29.
 */
const daysInMonth = (year: number, month: number) => new Date(year, month + 1, 0).getDate();

export const dayOptions = (year: number, month: number): WheelOption[] =>
  Array.from({ length: daysInMonth(year, month) }, (_, index) => ({
    key: `day-${index}`,
    value: index + 1,
    label: String(index + 1),
  }));

/** Midnight of the day, or of the month's last day if the month is shorter. */
export const midnightOf = (year: number, month: number, date: number): number =>
  new Date(year, month, Math.min(date, daysInMonth(year, month))).getTime();
