/*
 * Deletes one of two befriended accounts and then searches the saved state for rows that still
 * mention it.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { ask, backend, befriend, signIn } from "../testing/people";

type Row = { userId?: number; aboutUserId?: number };

it("leaves nothing behind that was only about the deleted account", async () => {
  const [ada, bo] = [await signIn(), await signIn()];
  const dismiss = (id: number) =>
    `mutation { currentUserDismissFriendSuggestion(input: {pFriendSuggestionId: ${id}}) { clientMutationId } }`;
  // Each dismisses the other, so the deleted account has been on both sides of a dismissal.
  await ask(ada, dismiss(bo.userId));
  await ask(bo, dismiss(ada.userId));
  await befriend(ada, bo);
  const findTablesAbout = (id: number) => {
    const { state } = JSON.parse(readFileSync(join(backend.dataFolder, "state-0.json"), "utf8"));
    return Object.entries<Row[]>(state)
      .filter(
        ([, rows]) => Array.isArray(rows) && rows.some((row) => [row.userId, row.aboutUserId].includes(id)),
      )
      .map(([name]) => name);
  };

  await ask(ada, "mutation { currentUserDeviceSignOutAndDeleteAccount(input: {}) { clientMutationId } }");
  // The search reads the state from disk, so the backend has to stop before it.
  await backend.stop();
  // Shows that the search does find rows for an account that remains; otherwise the empty result
  // below would prove nothing.
  expect(findTablesAbout(bo.userId)).toContain("deviceUserInfos");
  expect(findTablesAbout(ada.userId)).toEqual([]);
});
