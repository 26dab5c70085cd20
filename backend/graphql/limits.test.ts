/*
 * Sends calls that ask for too much and expects the backend to turn them down with
 * INVALID_REQUEST. A fresh phone signs in before each test, and small helpers build long queries
 * by repeating a field. A refused call makes `ask` return the error text, an accepted one the
 * data.
 */
import { ask, signIn, type Phone } from "../testing/people";

let ada: Phone;
beforeEach(async () => {
  ada = await signIn();
});

const repeat = (count: number, create: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => create(index)).join(" ");
/**
 * The numbered aliases keep the fields apart: GraphQL would merge equal ones into a single key,
 * and the count of 50 keys below would fail.
 */
const friends = (count: number) => repeat(count, (index) => `f${index}: currentUserFriends { totalCount }`);

it("refuses a call that asks for too much at once, however it is written", async () => {
  // Fifty fields still pass, so the 51 below are just one too many.
  expect(Object.keys(await ask(ada, `{ ${friends(50)} }`))).toHaveLength(50);
  for (const query of [
    `{ ${friends(51)} }`,
    `{ ${repeat(51, () => "currentUserFriends { totalCount }")} }`,
    `{ ...Some ... on Query { more: currentUserFriends { totalCount } } } fragment Some on Query { ${friends(50)} }`,
    `mutation { currentUserResetOnboardingIfNeeded(input: {}) { query { ${friends(51)} } } }`,
    `{ currentUser { ${repeat(20, (index) => `g${index}: gamesRecent { nodes { ...Some } }`)} } }
      fragment Some on Game { ${repeat(25, (index) => `c${index}: commentCount`)} }`,
    `{ currentUser { id } } # ${"a".repeat(50_000)}`,
  ])
    expect(await ask(ada, query)).toContain("[INVALID_REQUEST]");
});

it("refuses very long texts, before any check that would take long", async () => {
  const endless = "a".repeat(40_000);
  const { userId, deviceId } = ada;
  const start = process.cpuUsage();
  for (const change of [
    `currentUserCreateGroup(input: {pName: "${endless}", pEmoji: "🐰"})`,
    `createInterestRequest(input: {interestRequest: {userId: ${userId}, category: GAMES, text: "${endless}"}})`,
    `updateDeviceByDeviceId(input: {deviceId: "${deviceId}", patch: {model: "${endless}"}})`,
  ])
    expect(await ask(ada, `mutation { ${change} { clientMutationId } }`)).toContain("[INVALID_REQUEST]");
  // The time of the processor, since other programs may keep the machine busy.
  const { user, system } = process.cpuUsage(start);
  // cpuUsage counts microseconds, so the three calls together must stay below 3 seconds.
  expect((user + system) / 1000).toBeLessThan(3000);
});
