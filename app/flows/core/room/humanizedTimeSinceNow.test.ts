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
  expect(humanizedTimeSinceNow("2020-03-04T12:00:00")).toBe(day);
});
