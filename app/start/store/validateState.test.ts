import { OrderedMap } from "@/utils/OrderedMap";
import { initialState } from "@/store/initialState";
import type { State } from "@/store/initialState";
import { getVersionInt } from "./persistedKeys";
import { validateInitialState, validateState } from "./validateState";

it.each([
  ["4.55.1", 45501],
  ["4.5.1", 40501],
  ["10.0.0", 100000],
  ["1.100.2", 110002],
])("version %s counts as %d", (version, number) => {
  expect(getVersionInt(version)).toBe(number);
});

it("refuses an object as a default value, which a restore would replace as a whole", () => {
  const state = { ...initialState, permissions: { micPromptShown: false, asked: { mic: true }, at: {} } };
  expect(() => validateInitialState(state as State)).toThrow(
    /^Invalid initial state\. Because [^\n]+:\n\{\n {2}"permissions": \{\n {4}"asked": "<<<",\n {4}"at": "<<<"\n {2}\}\n\}$/,
  );
  expect(() => validateInitialState(initialState)).not.toThrow();
});

it("names the value that cannot be stored", () => {
  const slice = { apps: OrderedMap([[1, { id: 1, tags: ["a", null], seenAt: new Date() }]]) };
  expect(() => validateState(slice, ["entities"])).toThrow(
    'Invalid state value at "entities.apps.byId.1.seenAt". Only scalar values are allowed in state tree leaves.',
  );
  expect(() => validateState(initialState.entities, ["entities"])).not.toThrow();
});
