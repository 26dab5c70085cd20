import { act, render, screen } from "@testing-library/react-native";
import { Provider as StoreProvider } from "react-redux";
import { createStore } from "redux";
import { VectorAnimation } from "@/components/VectorAnimation";
import { store } from "@/atoms/atomStore";
import { initialState } from "@/store/initialState";
import { NewLoginSuccess } from "../../NewLoginSuccess";
import { showNewLoginSuccessAtom } from "../../signedInAtoms";
import { TransitionView } from "../../TransitionView";

jest.mock("@/components/VectorAnimation", () => ({ VectorAnimation: () => null }));

beforeEach(() => jest.useFakeTimers());

it("the confetti for a new user ends after two seconds, and leaves no timer behind", async () => {
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const isShown = () => store.get(showNewLoginSuccessAtom);
  store.set(showNewLoginSuccessAtom, true);
  const { unmount } = render(<NewLoginSuccess />);
  await pass(1999);
  expect(isShown()).toBe(true);
  await pass(1);
  expect(isShown()).toBe(false);

  unmount();
  render(<NewLoginSuccess />).unmount();
  store.set(showNewLoginSuccessAtom, true);
  await pass(3000);
  expect(isShown()).toBe(true);
});

it.each([
  ["LOGIN_SUCCESS", 1],
  ["ANOTHER", 0],
  [null, 0],
])("the transition %p", (transition, burstCount) => {
  render(
    <StoreProvider store={createStore(() => ({ ...initialState, transition }))}>
      <TransitionView />
    </StoreProvider>,
  );
  expect(screen.UNSAFE_queryAllByType(VectorAnimation)).toHaveLength(burstCount);
});
