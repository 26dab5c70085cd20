/*
 * Checks the rounding of birth months, the age limit and the typing of a year, all against a clock
 * fixed on the last day of a month.
 */
import * as age from "./conservativeAge";

// Months count from 0, so this is noon on 31 May 2026.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 31, 12) }));

it.each([
  ["2010-5-1", "2010-06-01"],
  ["2010-12-1", "2011-01-01"],
])("somebody born in the month of %s counts as born on %s", (given, counted) =>
  expect(age.getConservativeDateFromYearAndMonth(given)).toBe(counted),
);

it("the age goes up on the birthday itself", () => {
  const isTooYoung = () => age.isBelowMinimumAllowedAge("2013-06-01");
  expect([isTooYoung(), age.getConservativeAge("2013-06-01")]).toEqual([true, 12]);
  jest.setSystemTime(new Date(2026, 5, 1, 0, 1));
  expect([isTooYoung(), age.getConservativeAge("2013-06-01")]).toEqual([false, 13]);
  // No date does not count as too young, and a future one gives a negative age.
  expect([age.isBelowMinimumAllowedAge(null), age.getConservativeAge("2030-01-01")]).toEqual([false, -3]);
});

// On 31 December 2013 as birthday the age is 12, for 2012 it is 13.
it("the user must enter a month if the year does not decide whether they are old enough", () =>
  expect(["2013", "2012"].map(age.shouldAskForMonth)).toEqual([true, false]));

it("a year can be typed digit by digit", () => {
  const accepted = ["2", "20", "201", "2013", "1", "19", "199", "1900", "2025"];
  const refused = ["", "3", "21", "203", "2026", "1899", "x"];
  expect(accepted.filter((text) => !age.isValidYearTextInputValue(text))).toEqual([]);
  expect(refused.filter(age.isValidYearTextInputValue)).toEqual([]);
});
