import { CombinedGraphQLErrors, ServerError } from "@apollo/client/errors";
import { gql } from "@apollo/client";
import { delay } from "redux-saga/effects";
import { alertsAtom } from "@/alerts/alertsAtom";
import { withServerAnswer } from "@/graphql/failures";
import { setLiveClients } from "@/graphql/liveClient";
import { store as atomStore } from "@/atoms/atomStore";
import type { State } from "@/store/initialState";
import type { Duck } from "@/store/duck";
import { plainDuck } from "../plainDuck";
import { takeLatest } from "../effects/takeLatest";
import { fromFeatures } from "@/api/fromFeatures";
import { runDucks } from "../testing/runDucks";
import { gqlSagaAction } from "./gqlSagaAction";

const mutate = jest.fn();
const query = jest.fn();
type Clients = NonNullable<Parameters<typeof setLiveClients>[0]>;
type Options = NonNullable<Parameters<typeof gqlSagaAction>[0]["options"]>;

const refusedBy = (message: string) => new CombinedGraphQLErrors({ errors: [{ message }] });
const httpError = (status: number, body: string) =>
  withServerAnswer(new ServerError("refused", { response: new Response(null, { status }), bodyText: body }));
const unauthorized = (text: string) =>
  httpError(401, JSON.stringify({ err: { code: 401, err: text, msg: text } }));

const document = gql`
  mutation rename($name: String!) {
    rename(name: $name)
  }
`;

const question = gql`
  query name {
    name
  }
`;

const settle = () => new Promise((resolve) => setTimeout(resolve));
const getAlerts = () => atomStore.get(alertsAtom).map(({ payload }) => payload.body);

const rename = async (
  options: Options = {},
  prepare?: (state: State) => void,
  gqlQuery = document,
  others: Duck[] = [],
) => {
  const duck = gqlSagaAction({
    actionRootName: "rename" as never,
    gqlQuery,
    *constructApiPayload({ name }: { name: string }) {
      if (name === "refused") throw { msg: "No", wendleExpected: true, suppressErrorAlert: true };
      if (name === "slow") yield delay(1000);
      return { name };
    },
    normalizeResponse: ({ data }) => ({
      type: "rename",
      status: "COMPLETED" as const,
      renamed: (data as { rename: string }).rename,
    }),
    options,
  });
  const running = runDucks([duck, ...others], (state) => {
    state.appUser.loginStatus = "LOGGED_IN";
    state.persistedAcrossUpdates.userToken = "user";
    prepare?.(state);
  });
  const request = async (name = "Ada") => {
    running.store.dispatch({ type: "rename", status: "RUN", name });
    await settle();
  };
  await request();
  return { ...running, request };
};

beforeEach(() => {
  mutate.mockReset().mockResolvedValue({ data: { rename: "Ada" } });
  query.mockReset().mockResolvedValue({ data: { rename: "Ben" } });
  const client = { mutate, query } as unknown as Clients["client"];
  setLiveClients({ client, gqlSagaClient: client });
  atomStore.set(alertsAtom, []);
});

it("sends the variables and publishes the answer", async () => {
  const onSuccess = jest.fn();
  const { steps, actions } = await rename({ onSuccess });
  expect(mutate.mock.lastCall![0]).toMatchObject({
    mutation: document,
    variables: { name: "Ada" },
    fetchPolicy: "no-cache",
  });
  expect(steps()).toEqual(["rename RUN", "rename STARTED", "rename COMPLETED", "status/hideMaintenance"]);
  expect(actions[2]).toMatchObject({ renamed: "Ada" });
  expect(onSuccess).toHaveBeenCalledWith(
    expect.objectContaining({ name: "Ada" }),
    expect.objectContaining({ renamed: "Ada" }),
  );
});

it("sends a query as a query, and updates the cache if the duck says so", async () => {
  const { actions } = await rename({ updateGqlCache: true }, undefined, question);
  expect(query.mock.lastCall![0]).toMatchObject({
    query: question,
    variables: { name: "Ada" },
    fetchPolicy: "network-only",
  });
  expect(actions[2]).toMatchObject({ renamed: "Ben" });
});

it("sends nothing without a user token", async () => {
  const { steps, logs } = await rename({}, (state) => {
    state.persistedAcrossUpdates.userToken = null;
  });
  expect(mutate).not.toHaveBeenCalled();
  expect(steps()).toEqual([
    "rename RUN",
    "rename STARTED",
    "appUser/clientLogout RUN",
    "LOG_ANYTHING",
    "rename ERROR",
  ]);
  expect(logs()).toMatchObject([{ msg: "Auth token not available" }]);
});

describe("an error of the server", () => {
  it("shows its message, raises the lock and is not logged", async () => {
    mutate.mockRejectedValue(refusedBy("[halvo][HALVO_SERVER_UNDER_MAINTENANCE] Back soon"));
    const order: string[] = [];
    const onErr = () => order.push("onErr");
    const { steps } = await rename({ errorAlert: "It broke", onErr });
    expect(steps()).toEqual(["rename RUN", "rename STARTED", "status/showMaintenance", "rename ERROR"]);
    expect([getAlerts(), order]).toEqual([["Back soon"], ["onErr"]]);
  });

  it.each([
    ["reaches the handler of its code if the duck has an alert text", { errorAlert: "It broke" }, 1],
    ["does not reach it otherwise", {}, 0],
  ])("%s", async (_, options, calls) => {
    mutate.mockRejectedValue(refusedBy("[halvo][TAKEN]"));
    const TAKEN = jest.fn();
    await rename({ ...options, customErrorCallback: { TAKEN } });
    expect(TAKEN).toHaveBeenCalledTimes(calls);
    expect(getAlerts()).toEqual([]);
  });

  it("is read from the body of an HTTP error too", async () => {
    mutate.mockRejectedValue(httpError(500, '{"err":{"msg":"[halvo][X] Overloaded"}}'));
    await rename({ errorAlert: "It broke" });
    expect(getAlerts()).toEqual(["Overloaded"]);
  });
});

describe("HTTP 401", () => {
  it("ends the session on this device, and is not logged as unexpected", async () => {
    const told = jest.spyOn(fromFeatures, "sendOnDeviceDeactivated").mockImplementation();
    mutate.mockRejectedValue(unauthorized("[halvo][AUTHENTICATE_NOT_ACTIVE_DEVICE]"));
    const [onErr, onUnauthorizedErr] = [jest.fn(), jest.fn()];
    const { steps, actions } = await rename({ errorAlert: "It broke", onErr, onUnauthorizedErr });
    expect(steps()).toEqual(["rename RUN", "rename STARTED", "appUser/deactivateDevice RUN", "rename ERROR"]);
    expect(actions.at(-1)!.err).toHaveProperty("wendleExpected", true);
    expect([told, onErr, onUnauthorizedErr].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 1]);
    expect(getAlerts()).toEqual([]);
    told.mockRestore();
  });

  it("without a readable body is a failure like any other", async () => {
    mutate.mockRejectedValue(httpError(401, "<html>"));
    const { steps } = await rename({ errorAlert: "It broke" });
    expect(steps()).toEqual(["rename RUN", "rename STARTED", "rename ERROR"]);
    expect(getAlerts()).toEqual(["It broke"]);
  });
});

it("a failure in the duck's own code is logged, unless it is marked as expected", async () => {
  mutate.mockResolvedValue({ data: null });
  const onErr = jest.fn();
  const { logs, request, steps } = await rename({ errorAlert: "It broke", onErr });
  expect(logs()).toMatchObject([{ action: "rename", msg: "It broke", info: { name: "Ada" } }]);
  expect(getAlerts()).toEqual(["It broke"]);

  await request("refused");
  expect(steps().slice(-3)).toEqual(["rename RUN", "rename STARTED", "rename ERROR"]);
  expect([getAlerts().length, onErr.mock.calls.length]).toEqual([1, 2]);
});

it.each([
  [false, 0],
  [true, 1],
])("a cancelled run raises no alert; logged on demand: %s", async (logTaskCancellations, count) => {
  const onErr = jest.fn();
  const { request, actions, logs } = await rename({
    errorAlert: "It broke",
    onErr,
    logTaskCancellations,
    customSagaWatcher: takeLatest(),
  });
  await request("slow");
  await request();
  expect(actions.find(({ status }) => status === "ERROR")!.err).toEqual({ msg: "TASK_CANCELLED" });
  expect([getAlerts(), logs().length, onErr.mock.calls.length]).toEqual([[], count, 1]);
});

describe("a run whose user leaves", () => {
  const signInAs = (userToken: string | null) => ({ type: "signInAs", userToken });
  const tokens = plainDuck({
    actionRootName: "signInAs" as never,
    reducer: ({ persistedAcrossUpdates }, { userToken }: { userToken: string | null }) => {
      persistedAcrossUpdates.userToken = userToken;
    },
  });

  it.each([
    ["an answer", () => ({ data: { rename: "Ada" } })],
    ["a refusal", () => Promise.reject(unauthorized("[halvo][AUTHENTICATE_NO_ACTIVE_DEVICES]"))],
  ])("ends at once, and the next user hears nothing of %s", async (_, reply) => {
    let answer = (_reply: unknown) => {};
    mutate.mockReturnValue(new Promise((resolve) => (answer = resolve)));
    const { steps, store } = await rename({ errorAlert: "It broke" }, undefined, document, [tokens]);
    store.dispatch(signInAs(null));
    expect(steps().at(-1)).toBe("rename ERROR");
    store.dispatch(signInAs("next"));
    const before = steps().length;
    answer(reply());
    await settle();
    expect([steps().length, getAlerts()]).toEqual([before, []]);
  });
});
