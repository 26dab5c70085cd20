import { CombinedGraphQLErrors, registerLinkError, ServerError } from "@apollo/client/errors";
import { alertsAtom } from "@/alerts/alertsAtom";
import { store } from "@/atoms/atomStore";
import { errHandler, type ErrorTable } from "./errHandler";
import { withServerAnswer } from "./failures";

const failWith = (...messages: string[]) =>
  new CombinedGraphQLErrors({ errors: messages.map((message) => ({ message })) });

const shown = () => store.get(alertsAtom).map(({ payload }) => payload);

beforeEach(() => store.set(alertsAtom, []));

const full: ErrorTable = {
  FULL: { alert: "It is full" },
  MEMBER: { alert: ["You are a member", "SUCCESS"] },
  SILENT: { handler: () => {} },
};
const withDefault: ErrorTable = { ...full, default: { alert: "Please retry" } };

test.each([
  [
    "two known codes, in their order",
    "[halvo][MEMBER][FULL] No.",
    withDefault,
    ["You are a member", "It is full"],
    true,
  ],
  ["one known code of two", "[halvo][FULL][NEW]", full, ["It is full"], false],
  [
    "one known code of two, and a default",
    "[halvo][FULL][NEW]",
    withDefault,
    ["It is full", "Please retry"],
    true,
  ],
  ["a code that needs no alert", "[halvo][SILENT]", withDefault, [], true],
  ["a code called like a built-in function", "[halvo][constructor]", full, [], false],
  ["no code", "Syntax error", withDefault, ["Please retry"], true],
  ["no code and no default", "Syntax error", full, [], false],
  ["an empty table", "[halvo][FULL]", {}, [], false],
])("%s", (_name, message, table, alerts, isHandled) => {
  const err = failWith(message, "[halvo][FULL] The second error does not count");
  errHandler(err, table);
  expect(shown().map(({ body }) => body)).toEqual(alerts);
  expect(err.errors.map((each) => "__handled" in each)).toEqual([isHandled, false]);
});

test("handlers run after their alert; one that fails leaves the failure to be reported", () => {
  const err = failWith("[halvo][FULL]");
  const handler = () => {
    expect(shown()).toEqual([{ body: "Full", mode: "ERR" }]);
    throw new Error("Cannot repair");
  };
  expect(() => errHandler(err, { FULL: { alert: "Full", handler } })).toThrow("Cannot repair");
  expect(err.errors[0]).not.toHaveProperty("__handled");
});

test("a failure that ends the session runs its handler, but shows no alert on the sign-in screen", () => {
  const response = new Response(null, { status: 401 });
  const unauthorized = new ServerError("refused", { response, bodyText: '{"err":{"code":401}}' });
  registerLinkError(unauthorized);
  const handler = jest.fn();
  errHandler(withServerAnswer(unauthorized), { default: { alert: "Please retry", handler } });
  expect([handler.mock.calls.length, shown()]).toEqual([1, []]);
});

test("an error that does not come from a GraphQL call is thrown again", () => {
  const errs = [new Error("Bug"), { msg: "userId should be defined" }, undefined];
  for (const err of errs) {
    let thrown: unknown = "nothing";
    try {
      errHandler(err, withDefault);
    } catch (again) {
      thrown = again;
    }
    expect(thrown).toBe(err);
  }
  expect(shown()).toEqual([]);
});
