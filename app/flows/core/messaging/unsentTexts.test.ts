/*
 * Plays an app restart by loading the module under test twice over one mock storage. The first
 * copy starts a send that never settles; the second has to bring the text back from storage, and
 * drop it once its message is in the list.
 */
import type * as TestingModule from "@testing-library/react-native/pure";
import { makeMemoryStorage } from "@/platform/memoryStorage";
import { wait } from "@/utils/wait";
import type * as UnsentModule from "./unsentTexts";

const mockStorage = makeMemoryStorage();
// The factory first runs at a require inside startApp, so mockStorage is already assigned by then,
// although Jest hoists this call.
jest.mock("@/platform/keyValueStorage", () => ({ keyValueStorage: mockStorage }));

/**
 * Each call gets a new module registry and so an empty underWay set, as after a restart. Only
 * mockStorage outlives it.
 */
const startApp = () => {
  jest.resetModules();
  return {
    ...(require("@testing-library/react-native/pure") as typeof TestingModule),
    ...(require("./unsentTexts") as typeof UnsentModule),
  };
};

const outgoing = { text: "one", cannedMsgId: null, userId: 1, newestOrder: 5 };
/**
 * Order 6 is above the newestOrder 5 of the outgoing text, so hasArrived accepts this message as
 * the sent one.
 */
const msg = { groupMsgOrder: 6, userId: 1, text: "one", cannedMsgId: null } as never;

it("a text that was being sent when the app was closed comes back once the loaded messages lack it", async () => {
  void startApp().keepUntilSent("to Ben", outgoing, () => new Promise(() => {}));
  await wait(10);

  const { act, renderHook, useUnsentText } = startApp();
  const shown = renderHook((list: Parameters<typeof useUnsentText>[1]) => useUnsentText("to Ben", list), {
    initialProps: { msgs: [], isLoading: true },
  });
  await act(async () => {});
  expect(shown.result.current.unsentText).toBeUndefined();
  shown.rerender({ msgs: [], isLoading: false });
  expect(shown.result.current.unsentText).toBe("one");
  shown.rerender({ msgs: [msg], isLoading: false });
  expect(shown.result.current.unsentText).toBeUndefined();
  await act(() => wait(10));
  expect(await mockStorage.getItem("unsentTexts")).toBe("[]");
});
