/*
 * Checks when a wait on a store value ends: with a value that fits, or with an error from the
 * signal, the time limit or the condition. The tests drive it by setting one shared atom, which
 * goes back to 0 before each.
 */
import { atom } from "jotai/vanilla";
import { store, watchAtom } from "@/atoms/atomStore";
import { reasonOf } from "./Failure";
import { waitUntil } from "./waitUntil";

const countAtom = atom(0);
const count = watchAtom(countAtom);
const isEven = (value: number) => value % 2 === 0;

beforeEach(() => store.set(countAtom, 0));

it("takes the present value, unless `begin` is about to change it", async () => {
  await expect(waitUntil(count, isEven)).resolves.toBe(0);
  // The present 0 is even but does not count because of `begin`; the 1 it sets is odd, so the wait
  // goes on until 2.
  const changed = waitUntil(count, isEven, { begin: () => store.set(countAtom, 1) });
  store.set(countAtom, 2);
  await expect(changed).resolves.toBe(2);
});

it("ends on the signal, when time is up and when the condition throws", async () => {
  const abort = new AbortController();
  const leaving = waitUntil(count, (value) => value > 5, { signal: abort.signal });
  abort.abort();
  await expect(leaving).rejects.toThrow("Nobody waits any more");
  // With a signal that was aborted before, nothing begins.
  const begin = jest.fn();
  await expect(waitUntil(count, isEven, { signal: abort.signal, begin })).rejects.toThrow("Nobody waits");
  expect(begin).not.toHaveBeenCalled();
  const late = waitUntil(count, (value) => value > 5, { timeoutMs: 1 }).catch(reasonOf);
  await expect(late).resolves.toBe("TIMED_OUT");
  // Accepts the present 0 without throwing, so that the error arises later, when the change to 1
  // is reported.
  const refuse = (value: number) => {
    if (value === 1) throw new Error("odd");
    return false;
  };
  const failing = waitUntil(count, refuse);
  store.set(countAtom, 1);
  await expect(failing).rejects.toThrow("odd");
});
