/*
 * Checks the keyframes that the web styles put into the style sheet as their module loads; the
 * import alone is enough, and nothing is rendered.
 */
import { StyleSheet } from "react-native";
import "./CoreRotating.web";

jest.mock("react-native", () => require("react-native-web"));

it("describes both directions in valid CSS", () => {
  // `getSheet` belongs to react-native-web and is missing from React Native's types, hence the
  // cast.
  const { getSheet } = StyleSheet as unknown as { getSheet: () => { textContent: string } };
  const turns = getSheet().textContent.matchAll(/@keyframes [^{]*\{from\{(.*?)\}to\{(.*?)\}\}/g);
  expect(Array.from(turns, ([, from, to]) => [from, to])).toEqual([
    ["transform:rotate(0deg);", "transform:rotate(360deg);"],
    ["transform:rotate(0deg);", "transform:rotate(-360deg);"],
  ]);
});
