/*
 * Checks day names and day borders against one fixed moment.
 */
import { formatDay, isSameDay } from "./msgTime";

const now = Date.parse("2026-12-23T10:00:00Z");

// On December 16, 12:00 is 6 days and 22 hours ago, still under seven full days, so the short date
// is used; 09:00 is past seven.
it.each([
  ["2026-12-23T00:30:00Z", "UTC", "Today"],
  ["2026-12-23T00:30:00Z", "America/Los_Angeles", "Yesterday"],
  ["2026-12-20T12:00:00Z", "UTC", "Sunday"],
  ["2026-12-16T12:00:00Z", "UTC", "12/16/2026"],
  ["2026-12-16T09:00:00Z", "UTC", "Dec 16, 2026"],
  ["2026-12-23T09:59:00Z", "a zone that the script engine does not know", "Today"],
])("%s in %s is called %s", (time, timeZone, expected) => {
  expect(formatDay(time, timeZone, now)).toBe(expected);
});

it("a day ends at midnight where the phone is", () => {
  // In Los Angeles these are 23:30 and 00:30.
  const [evening, night] = ["2026-12-23T07:30:00Z", "2026-12-23T08:30:00Z"];
  expect(isSameDay(evening, night, "UTC")).toBe(true);
  expect(isSameDay(evening, night, "America/Los_Angeles")).toBe(false);
});
