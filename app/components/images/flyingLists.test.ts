/** @jest-environment jsdom */
import { renderHook, waitFor } from "@testing-library/react-native";
import { useIsWorthFetching } from "./flyingLists";

const list = document.createElement("div");
// The scroll listener sits on `document`, so the list must be attached for its events to be heard.
document.body.append(list);

const scroll = (step: number, time: number) => {
  list.scrollTop += step;
  const event = new Event("scroll");
  // Shadows the event's read-only time, from which the speed is computed.
  Object.defineProperty(event, "timeStamp", { value: time });
  list.dispatchEvent(event);
};
const isWorthFetching = (uri: string) => renderHook(() => useIsWorthFetching(uri)).result;

test("new pictures are not fetched while a list scrolls fast, but once it has slowed down", async () => {
  const early = isWorthFetching("early");
  scroll(20, 0);
  // 20 points in 16 ms are 1250 a second, below the limit of 1500.
  scroll(20, 16);
  expect(isWorthFetching("at reading speed").current).toBe(true);

  // 50 points in 16 ms are 3125 a second, so the list now counts as flying.
  scroll(50, 32);
  const passing = isWorthFetching("passing");
  expect([early.current, passing.current]).toEqual([true, false]);
  // Calm returns 200 ms after the last fast step and renders the hook again.
  await waitFor(() => expect(passing.current).toBe(true));
});
