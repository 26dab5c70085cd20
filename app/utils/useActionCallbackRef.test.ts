/*
 * Checks that a ref handed out early calls the newest callback, and none after unmounting.
 */
import { renderHook } from "@testing-library/react-native";
import { useActionCallbackRef } from "./useActionCallbackRef";

it("a request that ends after its screen has closed calls no callback", () => {
  const [first, newest] = [jest.fn(), jest.fn()];
  const view = renderHook(useActionCallbackRef<[string]>, { initialProps: first });
  // Read only once, as a request that is still running would hold it.
  const ref = view.result.current;
  view.rerender(newest);
  ref.current("sent");
  view.unmount();
  ref.current("too late");
  expect([first.mock.calls, newest.mock.calls]).toEqual([[], [["sent"]]]);
});
