import { ApolloLink, gql } from "@apollo/client";
import type { ApolloClient } from "@apollo/client";
import { applyMiddleware, createStore } from "redux";
import { firstValueFrom, of } from "rxjs";
import { createActionTextLoggerMiddleware, getActionLog } from "./actionLog";
import { getGqlLog, gqlTextLoggerLink } from "./gqlLog";
import { ignoredActionsPredicate, titleFormatter } from "./loggedActions";
import { setIsLoggerEnabled } from "./loggerSwitch";
import { createTextLog } from "./textLog";

type TestState = { room: { id: number | null }; list: number[]; persisted: { userToken: string | null } };
type Change = { type: string; change?: Partial<TestState>; fail?: boolean; [field: string]: unknown };

const makeStore = () =>
  createStore(
    (
      state: TestState = { room: { id: null }, list: [1, 2], persisted: { userToken: null } },
      { change, fail }: Change,
    ) => {
      if (fail) throw new RangeError("broken reducer");
      return { ...state, ...change };
    },
    applyMiddleware(createActionTextLoggerMiddleware()),
  );

afterEach(() => setIsLoggerEnabled(false));

describe("the action log", () => {
  /** Lines since the last look, without times. */
  let seen = 0;
  const newLines = () => {
    const text = getActionLog().slice(seen);
    seen = getActionLog().length;
    return text.replace(/\(in [\d.]+ ms\)/g, "").replace(/\d{4}-\d\d-\d\dT[\d:.]+Z/g, "(time)");
  };

  it("holds what each action changed, and nothing while it is off", async () => {
    const { dispatch } = makeStore();
    dispatch({ type: "room/leave" });
    expect(newLines()).toBe("");

    await setIsLoggerEnabled(true);
    dispatch({ type: "room/join", status: "COMPLETED", change: { room: { id: 7 }, list: [1, 3, 4] } });
    dispatch({ type: "room/stay" });
    expect(newLines().split("\n")).toEqual([
      "room/join -- COMPLETED  @ (time) ",
      "  | action {'type':'room/join','status':'COMPLETED','change':{'room':{'id':7},'list':[1,3,4]}}",
      "  | differences ",
      "    | CHANGED room.id null 7",
      "    | ARRAY list[1] 2 3",
      "    | ADDED list.2 4",
      "room/stay --   @ (time) ",
      "  | action {'type':'room/stay'}",
      "  | differences ",
      "    | nothing changed ",
      "",
    ]);
  });

  it("marks errors, and still throws what a reducer has thrown", async () => {
    const { dispatch } = makeStore();
    await setIsLoggerEnabled(true);
    dispatch({ type: "a", status: "ERROR", err: { msg: "X" } });
    dispatch({ type: "b", status: "ERROR", err: { msg: "X", wendleExpected: true } });
    expect(() => dispatch({ type: "c", fail: true })).toThrow("broken reducer");
    const lines = newLines();
    expect(lines).toContain("| WARN: action {'type':'a'");
    expect(lines).toContain("| action {'type':'b'");
    expect(lines).toContain("| WARN: exception {'msg':'RangeError: broken reducer'}");
  });

  it("leaves out secrets, in the action and in what it changed", async () => {
    const { dispatch } = makeStore();
    await setIsLoggerEnabled(true);
    dispatch({ type: "login", userToken: "secret-1", change: { persisted: { userToken: "secret-2" } } });
    const lines = newLines();
    expect(lines).toContain("login");
    expect(lines).not.toContain("secret-");
  });
});

it("keeps frequent actions out of the logs unless they failed", () => {
  const isLogged = (type: string, status?: string) => ignoredActionsPredicate(() => ({}), { type, status });
  expect(
    [undefined, "RUN", "STARTED", "COMPLETED"].map((status) => isLogged("locks/pollServer", status)),
  ).toEqual(Array(4).fill(false));
  expect(isLogged("locks/pollServer", "ERROR")).toBe(true);
  expect(isLogged("LOG_ANYTHING")).toBe(false);
  expect(isLogged("room/endRoom", "RUN")).toBe(true);
});

it("names an action in one line", () => {
  expect(titleFormatter({ type: "a/b", status: "ERROR" }, "12:00", 1.239)).toBe(
    "a/b -- ERROR (in 1.24 ms) @ 12:00",
  );
  expect(titleFormatter({ type: "a/b" }, "12:00")).toBe("a/b --   @ 12:00");
});

it("writes GraphQL results into a log of their own while it is on", async () => {
  const answer = { data: { currentUserRoomSocketUrl: "wss://room?token=t", currentUserRoom: { id: 7 } } };
  const link = ApolloLink.from([gqlTextLoggerLink, new ApolloLink(() => of(answer))]);
  const run = () =>
    firstValueFrom(
      ApolloLink.execute(
        link,
        {
          query: gql`
            query Room {
              currentUserRoom {
                id
              }
            }
          `,
          variables: { id: 7 },
        },
        { client: {} as ApolloClient },
      ),
    );

  await expect(run()).resolves.toBe(answer);
  expect(getGqlLog()).toBe("");
  await setIsLoggerEnabled(true);
  await expect(run()).resolves.toBe(answer);
  expect(getGqlLog()).toMatch(
    /^query Room \(in \d+ ms\) @ \d+ \n  \| INIT \{'operationName':'Room','variables':\{'id':7\},.*\n  \| RESULT .*\n$/,
  );
  expect(getGqlLog()).toContain("{'currentUserRoom':{'id':7}}");
});

it("a text log forgets its oldest lines instead of growing for ever", () => {
  const log = createTextLog();
  for (let line = 0; line < 3000; line++) log.log(`line ${line}`, "x".repeat(1000));
  expect(log.getText().length).toBeLessThanOrEqual(1_000_000);
  expect(log.getText()).toMatch(/^line \d+ 'x+'\n/);
  expect(log.getText()).toContain("line 2999 ");
});
