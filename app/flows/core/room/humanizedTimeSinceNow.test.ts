import dayjs from "dayjs";
import "@/translation/languages";
import { humanizedTimeSinceNow } from "./humanizedTimeSinceNow";

afterEach(() => void dayjs.locale("en"));

test.each([
  ["en", "Mar 4"],
  ["es", "4 mar"],
  ["pt", "4 mar"],
  ["ru", "4 мар."],
])("a day longer ago is written as people of the language do (%s)", (locale, day) => {
  dayjs.locale(locale);
  expect(humanizedTimeSinceNow("2020-03-04T12:00:00", "UTC")).toBe(day);
});

it("gives the time of day where the phone is", () => {
  jest.useFakeTimers({ now: Date.parse("2026-12-24T20:00:00Z") });
  expect(humanizedTimeSinceNow("2026-12-24T18:10:00Z", "America/New_York")).toBe("1:10 PM");
  expect(humanizedTimeSinceNow("2026-12-24T18:10:00Z", "Asia/Tokyo")).toBe("3:10 AM");
});
