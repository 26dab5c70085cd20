/** For tests: starts the sign-in as after a new start of the app, with the real ducks of the central state. */
import type * as AlertsModule from "@/alerts/alertsAtom";
import type * as RunDucksModule from "@/ducks/testing/runDucks";
import type * as ClientModule from "@/graphql/liveClient";
import { makeMemoryStorage } from "@/platform/memoryStorage";
import type { PhoneStorage } from "@/platform/storage.types";
import type * as AtomStoreModule from "@/atoms/atomStore";
import type { State } from "@/store/initialState";
import type * as DucksModule from "../appUserDucks";
import type * as TasksModule from "../auth/authPromises";
import type * as AuthModule from "../auth/authService";
import type * as LinkModule from "../linkEmail/linkEmailFlow";
import type * as AccountsModule from "../localUsers/localUserService";
import type * as LoginModule from "../loginFlow/loginFlow";
import { LoginRouteNames } from "../loginRouteNames";
import type * as SignedInModule from "../signedInAtoms";
import type { Answers, SentCall } from "./answers";

/** A navigator without screens, on the welcome screen. */
const makeNavigator = () => {
  // The random key tells two visits to the same screen apart.
  const makeRoute = (name: string) => ({ name, key: `${name}-${Math.random()}` });
  let routes = [makeRoute("LOGIN_V2")];
  const listeners = new Set<() => void>();
  // The new stack is stored before the listeners run, so a listener that reads the current route
  // already gets the new one.
  const show = (next: typeof routes) => {
    routes = next;
    listeners.forEach((listener) => listener());
  };
  const open = (name: string) => show([...routes, makeRoute(name)]);
  const navigationRef = {
    isReady: () => true,
    getCurrentRoute: () => routes.at(-1),
    getRootState: () => ({ routeNames: LoginRouteNames, routes }),
    // `goBack` does not ask this first: on a stack of one it leaves no route, and
    // `getCurrentRoute` then gives undefined.
    canGoBack: () => routes.length > 1,
    goBack: () => show(routes.slice(0, -1)),
    // Popping keeps only the first route. Another action opens the screen named in its payload or,
    // without one, a route named after the action type, which then shows up in `getRoutes`.
    dispatch: ({ type, payload }: { type: string; payload?: { name?: string } }) =>
      type === "POP_TO_TOP" ? show(routes.slice(0, 1)) : open(payload?.name ?? type),
    // The event name is ignored: a listener hears about every change of the stack.
    addListener: (_event: string, listener: () => void) => listeners.add(listener),
  };
  return {
    getRoutes: () => routes.map(({ name }) => name),
    open,
    service: { navigationRef, navigate: open, canGoBack: navigationRef.canGoBack },
  };
};

type Options = {
  /**
   * Keyed by method and path, as in `${method} ${path}`. A request without an entry fails as if
   * there were no network.
   */
  answers?: Answers;
  plain?: PhoneStorage;
  secure?: PhoneStorage;
  prepare?: (state: State) => void;
};

/**
 * The order inside matters: the module registry is emptied, the mocks are registered, and only
 * then are the modules required. Jest's fake timers must be on before the call, because `pass`
 * advances them. Passing the same two storages to a second call imitates a restart that keeps what
 * the phone has stored.
 */
export const startSignIn = async ({
  answers = {},
  plain = makeMemoryStorage(),
  secure = makeMemoryStorage(),
  prepare,
}: Options = {}) => {
  // Without this, the requires below would return the modules of the previous start, with their
  // atoms and machines still in the old state.
  jest.resetModules();
  const calls: SentCall[] = [];
  const restApi = async (path: string, token: string | null, method: string, body: SentCall["body"]) => {
    // The round trip through JSON records the body as it would be sent: undefined fields
    // disappear, and later changes to the object do not reach the record.
    const call = { path, token, method, body: JSON.parse(JSON.stringify(body)) };
    calls.push(call);
    // Looked up at each request, so a test can replace or delete an answer while the app is
    // running.
    const answer = answers[`${method} ${path}`];
    if (!answer) throw new TypeError("Failed to fetch");
    return answer(call);
  };
  // Unlike `jest.mock`, `jest.doMock` is not hoisted, so its factories can use the local variables
  // above. It affects only modules that are required afterwards.
  jest.doMock("@/api/restApi", () => ({ restApi }));
  jest.doMock("@/platform/keyValueStorage", () => ({ keyValueStorage: plain }));
  jest.doMock("@/platform/secureStorage", () => ({ secureStorage: secure }));
  jest.doMock("@/platform/pushMessaging", () => ({ getPushToken: async () => "push-secret" }));
  jest.doMock("@/platform/attestation", () => ({
    getAttestationToken: async () => ({ token: "attestation-secret" }),
  }));
  const navigator = makeNavigator();
  jest.doMock("@/routes/navigationService", () => navigator.service);
  jest.doMock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

  // The modules are required here because an import at the top would load them before the mocks
  // exist. The imports above for these modules bring in types only.
  const { runDucks } = require("@/ducks/testing/runDucks") as typeof RunDucksModule;
  const { appUserDucks } = require("../appUserDucks") as typeof DucksModule;
  const { setLiveClients } = require("@/graphql/liveClient") as typeof ClientModule;
  const clearStore = jest.fn(async () => []);
  setLiveClients({ client: { clearStore }, gqlSagaClient: {} } as never);
  const { store, actions, logs } = runDucks(appUserDucks, prepare);

  const { store: atoms } = require("@/atoms/atomStore") as typeof AtomStoreModule;
  const { authService, authServiceMachineAtom } = require("../auth/authService") as typeof AuthModule;
  const tasks = require("../auth/authPromises") as typeof TasksModule;
  const { loginFlow, loginFlowMachineAtom } = require("../loginFlow/loginFlow") as typeof LoginModule;
  const accounts = require("../localUsers/localUserService") as typeof AccountsModule;
  const { linkEmailFlow, linkEmailFlowMachineAtom } =
    require("../linkEmail/linkEmailFlow") as typeof LinkModule;
  const signedIn = require("../signedInAtoms") as typeof SignedInModule;
  const { alertsAtom } = require("@/alerts/alertsAtom") as typeof AlertsModule;
  const read = () => atoms.get(authServiceMachineAtom);

  // Also lets pending promises settle, so `pass()` with 0 ms is enough for answers that come
  // without a timer.
  const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
  // In the app, the root component keeps these three machines running.
  read();
  atoms.get(loginFlowMachineAtom);
  atoms.get(accounts.localUserServiceMachineAtom);
  // Lets the work that the machines begin at their start settle before the test sends its first
  // event.
  await pass();
  return {
    answers,
    calls,
    store,
    clearStore,
    logs,
    atoms,
    auth: authService,
    tasks,
    read,
    machines: { auth: authServiceMachineAtom, login: loginFlowMachineAtom, link: linkEmailFlowMachineAtom },
    login: loginFlow,
    readLogin: () => atoms.get(loginFlowMachineAtom),
    accounts,
    link: linkEmailFlow,
    signedIn,
    navigator,
    // The body of the last alert in the list, or undefined if the list is empty.
    getAlert: () => atoms.get(alertsAtom).at(-1)?.payload.body,
    pass,
    /** The requests to other parts of the app. */
    getRequests: () => actions.filter(({ type }) => !/^(LOG_ANYTHING|appUser)/.test(type)),
  };
};
