/*
 * Pins the size of the pop-up map and the rule on names that tells pop-ups from other routes.
 */
import { isPopUpScreen } from "@/routes/isPopUpScreen";
import { popUpComponents } from "./popUpComponents";

it("has a component for every pop-up", () => {
  expect(Object.keys(popUpComponents).length).toBe(39);
  // The name stands in both tuples so that a failure shows which pop-up broke.
  for (const [name, getComponent] of Object.entries(popUpComponents))
    expect([name, isPopUpScreen(name), typeof getComponent()]).toEqual([name, true, "function"]);
});

it("tells pop-ups by their names, those of a room too", () => {
  const names = ["END_ROOM_POP_UP", "ROOM", "CORE", "POP_UP", "ABOUT_POP_UP_2", "about_pop_up"];
  expect(names.filter(isPopUpScreen)).toEqual(["END_ROOM_POP_UP"]);
});
