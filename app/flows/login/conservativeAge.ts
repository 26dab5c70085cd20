/**
 * The age that the user has for certain. Users only enter the year and the month of their birth, and count as born on
 * the first day of the next month: so the calculated age is never above the real one.
 */
import dayjs from "dayjs";
import { keyValueStorage } from "@/platform/keyValueStorage";

export const MINIMUM_AGE = 13;

const KEY = "conservativeBirthDate";
const DATE = "YYYY-MM-DD";

let birthDate: string | null = null;
let birthYearInput = "";

export const loadConservativeAge = async (): Promise<void> => {
  birthDate = await keyValueStorage.getItem(KEY);
};

export const saveConservativeAge = async (date: string): Promise<void> => {
  birthDate = date;
  await keyValueStorage.setItem(KEY, date);
};

export const getConservativeBirthDate = () => birthDate;

export const getConservativeAge = (date: string) => dayjs().diff(date, "year");

/** For example "2010-5-1" becomes "2010-06-01". */
export const getConservativeDateFromYearAndMonth = (date: string) =>
  dayjs(date).add(1, "month").date(1).format(DATE);

export const isBelowMinimumAllowedAge = (date?: string | null) =>
  Boolean(date) && getConservativeAge(date!) < MINIMUM_AGE;

/** Whether the year alone does not show that the user is old enough. */
export const shouldAskForMonth = (year: string) => getConservativeAge(`${year}-12-31`) < MINIMUM_AGE;

/** Accepts the years from 1900 until last year, and what the user has typed of them so far. */
export const isValidYearTextInputValue = (text: string) => {
  const typed = Number.parseInt(text, 10);
  const thisYear = dayjs().year();
  return (
    [1, 2, 19, 20].includes(typed) ||
    (typed >= 190 && typed <= Math.floor(thisYear / 10)) ||
    (typed >= 1900 && typed < thisYear)
  );
};

export const getConservativeBirthYearInput = () => birthYearInput;
export const setConservativeBirthYearInput = (text: string) => {
  birthYearInput = text;
};
