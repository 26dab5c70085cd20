import { mkdtempSync, readFileSync, readdirSync, rmSync, statSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createWorld } from "./createWorld";
import { firstValues } from "./firstValues";
import type { Friendship } from "./model";
import { openStore } from "./store";
import { createTokens } from "./tokens";

const folder = mkdtempSync(join(tmpdir(), "plio-store-"));
const file = join(folder, "state.json");
afterAll(() => rmSync(folder, { recursive: true }));
const open = () => openStore(file, createWorld);

it("finds saved rows again, gives no id twice, and hides the file from other users of the machine", () => {
  const store = open();
  const id = store.newId();
  store.state.notes.push({ id, userId: 1, kind: "RATING", createdAt: "", content: {} });
  store.close();
  const reopened = open();
  reopened.close();
  expect(reopened.state.notes).toHaveLength(1);
  expect(reopened.newId()).toBe(id + 1);
  expect(statSync(file).mode & 0o077).toBe(0);
});

it("writes several changes at once, a moment later", async () => {
  const store = open();
  const saved = () => JSON.parse(readFileSync(file, "utf8")).state.lastId;
  const before = saved();
  for (let changes = 0; changes < 3; changes++) {
    store.newId();
    store.changed();
  }
  expect(saved()).toBe(before);
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(saved()).toBe(before + 3);
  store.close();
});

it("creates its folder again when somebody has deleted it", async () => {
  const place = join(folder, "deleted");
  const store = openStore(join(place, "state.json"), createWorld);
  rmSync(place, { recursive: true });
  store.newId();
  store.changed();
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(readdirSync(place)).toEqual(["state.json"]);
  store.close();
});

it("adds tables that an older backend did not save, and gives no id twice, not even after a reset", () => {
  const { notes: _unknown, ...state } = createWorld();
  writeFileSync(file, JSON.stringify({ format: 1, state: { ...state, lastId: 5000 } }));
  const store = open();
  expect(store.state.notes).toEqual([]);
  store.reset();
  expect(store.newId()).toBe(5001);
  store.close();
});

it("gives saved rows the first values of new fields", () => {
  const store = open();
  const info = { ...firstValues.deviceUserInfos(), id: 1, userId: 2, deviceId: "PLIO-ANDROID-1" };
  store.state.deviceUserInfos.push({ ...info, notificationRoom: false });
  store.close();
  writeFileSync(file, readFileSync(file, "utf8").replace('"notificationQuest":true,', ""));
  const reopened = open();
  reopened.close();
  expect(reopened.state.deviceUserInfos).toEqual([{ ...info, notificationRoom: false }]);
});

it("counts the end of an old friendship as a refusal by the one who ended it", () => {
  const store = open();
  const [one, other] = store.state.friendships as [Friendship, Friendship];
  Object.assign(one, { status: "REMOVED" });
  Object.assign(other, { status: "REMOVED_INCOMING" });
  store.close();
  writeFileSync(file, readFileSync(file, "utf8").replaceAll('"hasRefused":false,', ""));
  const reopened = open();
  reopened.close();
  expect(reopened.state.friendships.slice(0, 2).map(({ hasRefused }) => hasRefused)).toEqual([true, false]);
});

it("reports a state that cannot be saved, and goes on", () => {
  const error = jest.spyOn(console, "error").mockImplementation(() => {});
  const store = open();
  const content: Record<string, unknown> = {};
  content.itself = content;
  store.state.notes.push({ id: 1, userId: 1, kind: "RATING", createdAt: "", content });
  store.save();
  expect(error).toHaveBeenCalledTimes(1);
  store.reset();
  store.close();
  expect(error).toHaveBeenCalledTimes(1);
  error.mockRestore();
});

it("starts afresh when files cannot be read, warns, and keeps them", () => {
  const warn = jest.spyOn(console, "warn").mockImplementation(() => {});
  const unreadable = [
    '{"format":1,"state":{"users":[',
    '{"format":1,"state":{"users":{"1":{}}}}',
    '{"format":1,"state":{"rooms":[null]}}',
    "null",
  ];
  for (const text of unreadable) {
    writeFileSync(file, text);
    const store = open();
    store.close();
    expect(store.state.users).not.toHaveLength(0);
  }
  expect(warn).toHaveBeenCalledTimes(unreadable.length);
  const kept = readdirSync(folder).filter((name) => name.includes("unreadable"));
  expect(kept.map((name) => readFileSync(join(folder, name), "utf8")).sort()).toEqual(unreadable.sort());

  const key = join(folder, "key");
  writeFileSync(key, "");
  createTokens(key);
  expect(statSync(key).size).toBe(32);
  expect(warn).toHaveBeenCalledTimes(unreadable.length + 1);
  warn.mockRestore();
});
