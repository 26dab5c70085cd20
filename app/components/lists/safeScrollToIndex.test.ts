/*
 * Checks that a valid index reaches the list unchanged, and that a missing row leads to a log
 * entry instead of a scroll. A fake live store catches what is logged, and is removed at the end.
 */
import { setLiveStore } from "@/store/liveStore";
import { safeScrollToIndex } from "./safeScrollToIndex";

const dispatch = jest.fn();
beforeEach(() => {
  dispatch.mockClear();
  setLiveStore({ dispatch, getState: jest.fn(), subscribe: jest.fn() });
});
afterAll(() => setLiveStore(null));

/**
 * The row's text must not turn up in the log, which is compared as a whole below.
 */
const messages = { props: { id: "messages", data: ["my secret"] }, scrollToIndex: jest.fn() };

it("scrolls to a row that is there", () => {
  safeScrollToIndex(messages, { index: 0, animated: false });
  expect(messages.scrollToIndex).toHaveBeenCalledWith({ index: 0, animated: false });
  expect(dispatch).not.toHaveBeenCalled();
});

// The first case has its own `scrollToIndex`, since the shared mock keeps its call from the test
// above. Where `id` is left out, the logged `undefined` still matches, because `toEqual` ignores
// such properties.
it.each([
  [
    "past the last row",
    { ...messages, scrollToIndex: jest.fn() },
    1,
    { id: "messages", index: 1, rowCount: 1 },
  ],
  ["in an empty list", { props: { data: [] }, scrollToIndex: jest.fn() }, 0, { index: 0, rowCount: 0 }],
  ["without a list", null, 0, { index: 0, rowCount: 0 }],
])("%s it does not scroll, and logs the index but no content", (_, list, index, info) => {
  safeScrollToIndex(list, { index });
  expect(list?.scrollToIndex ?? jest.fn()).not.toHaveBeenCalled();
  expect(dispatch.mock.calls).toEqual([
    [
      {
        type: "LOG_ANYTHING",
        category: "INFO",
        logPayload: { action: "scrollToIndex", msg: "SCROLL_TO_INDEX_OUT_OF_BOUNDS", info },
      },
    ],
  ]);
});
