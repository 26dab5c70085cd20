/*
 * Tests the date helpers directly, and the picker through the props it hands to its wheels. Since
 * `Wheel` is mocked, no scrolling takes place: a test plays the user by calling a wheel's
 * `onChange` with a value. The last table checks how rows look at a distance from the middle.
 */
import { render, screen } from "@testing-library/react-native";
import dayjs from "dayjs";
import "dayjs/locale/de";
import "dayjs/locale/ko";
import { CoreDatePicker } from "./CoreDatePicker";
import { dayOptions, getDateFormatOrder, midnightOf, monthOptions, yearOptions } from "./dateParts";
import { Wheel } from "./Wheel";
import { rowLook } from "./WheelItem";
import { itemHeight } from "./wheelSizes";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
// Draws nothing, but its elements stay in the tree, so their props can still be read.
jest.mock("./Wheel", () => ({ Wheel: () => null }));

it.each([
  [undefined, "month date year"],
  ["en", "month date year"],
  ["de", "date month year"],
  ["ko", "year month date"],
])("orders the wheels of %s as %s", (locale, order) => {
  expect(getDateFormatOrder(locale).join(" ")).toBe(order);
});

it("offers as many days as the month has, and names the months in the interface language", () => {
  // Month 1 is February, and 2008 is a leap year.
  expect(dayOptions(2008, 1)).toHaveLength(29);
  expect(dayOptions(2009, 1)).toHaveLength(28);
  expect(yearOptions(2026).map(({ value }) => value)).toEqual(expect.arrayContaining([1927, 2026]));
  // The locale of dayjs is global, so it is set back to English below for the tests that follow.
  dayjs.locale("de");
  expect(monthOptions()[2]).toEqual({ key: "month-2", value: 2, label: "März" });
  dayjs.locale("en");
});

it.each([
  ["31 January, moved to February of a leap year", [2008, 1, 31], "2008-02-29"],
  ["31 January, moved to February", [2009, 1, 31], "2009-02-28"],
  ["29 February, moved to a common year", [2009, 1, 29], "2009-02-28"],
] as const)("turns %s into a day that exists", (_, [year, month, date], day) => {
  expect(dayjs(midnightOf(year, month, date)).format("YYYY-MM-DD HH:mm:ss")).toBe(`${day} 00:00:00`);
});

it("reports the midnight of the chosen day, but never a day in the future", () => {
  const onChange = jest.fn();
  const today = new Date();
  render(<CoreDatePicker value={today.getTime()} onChange={onChange} />);
  const [month, , year] = screen.UNSAFE_getAllByType(Wheel);
  // Today's day and month in next year lie in the future, so this choice must not be reported.
  year!.props.onChange(today.getFullYear() + 1);
  expect(onChange).not.toHaveBeenCalled();
  month!.props.onChange(0);
  year!.props.onChange(2008);
  // The `value` prop remains today's, so the second call combines 2008 with the current month and
  // not with the January chosen before it.
  expect(onChange.mock.calls).toEqual([
    [midnightOf(today.getFullYear(), 0, today.getDate())],
    [midnightOf(2008, today.getMonth(), today.getDate())],
  ]);
});

// Nine visible rows leave four on each side of the middle, so a distance of 5 is already outside
// the wheel and has opacity 0.
it.each([
  [0, 1, 1],
  [1, 0.969, 0.417],
  [4, 0.141, 0.032],
  [5, 1, 0],
])("draws a row %d rows from the middle at scale %d and opacity %d", (rows, scale, opacity) => {
  const look = rowLook(rows * itemHeight);
  expect(look.scale).toBeCloseTo(scale, 3);
  expect(look.opacity).toBeCloseTo(opacity, 3);
});
