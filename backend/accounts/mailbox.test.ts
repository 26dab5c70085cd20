/*
 * Checks that a code is bound to its device, expires on time and works once.
 */
import { createMailbox } from "./mailbox";

const use = { email: "ada@example.org", deviceId: "PLIO-ANDROID-1", use: "signIn" } as const;

beforeEach(() => jest.useFakeTimers());

it.each([
  ["a moment before it expires", -1, true],
  ["once it has expired", 0, false],
])("a code works once, and only on the phone that asked for it: %s", (_, offset, isGood) => {
  const mailbox = createMailbox();
  mailbox.sendCode(use);
  const { code, expiresAt } = mailbox.letters()[0]!;
  // The clock is faked, so the offset is exact: a code is already void at the very millisecond of
  // `expiresAt`.
  jest.setSystemTime(Date.parse(expiresAt) + offset);
  expect(mailbox.takeCode({ ...use, deviceId: "PLIO-ANDROID-2" }, code)).toBe(false);
  expect(mailbox.takeCode(use, code)).toBe(isGood);
  expect(mailbox.takeCode(use, code)).toBe(false);
});
