/*
 * Pins the first fraction for a seed; 2 ** 40 + 1 has the same low 32 bits as 1.
 */
import { createDeterministicPRNG } from "./createDeterministicPRNG";

it("gives the same fractions for a seed on every phone, also for one of more than 32 bits", () => {
  expect(createDeterministicPRNG(1)()).toBe(0.6270739405881613);
  expect(createDeterministicPRNG(2 ** 40 + 1)()).toBe(0.6270739405881613);
});
