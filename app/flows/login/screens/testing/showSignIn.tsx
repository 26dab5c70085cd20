/** For tests: shows the screens of the sign-in, with the real state machines and a fake server. */
import "react-native-gesture-handler/jestSetup";
import { NavigationContainer } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import { TextInput } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider as StoreProvider } from "react-redux";
import { alertsAtom } from "@/alerts/alertsAtom";
import { RESTART } from "@/atoms/atomWithMachine";
import { runDucks } from "@/ducks/testing/runDucks";
import { setLiveClients } from "@/graphql/liveClient";
import { navigationRef } from "@/routes/navigationService";
import { OUTER_ROOT_STACK, OuterRootStack } from "@/routes/outerRootStack";
import { store as atoms } from "@/atoms/atomStore";
import { appUserDucks } from "../../appUserDucks";
import { authServiceMachineAtom } from "../../auth/authService";
import { localUserServiceMachineAtom, sendOnSetCurrentUser } from "../../localUsers/localUserService";
import type { LocalUser } from "../../localUsers/localUserMachine";
import { loginFlowMachineAtom } from "../../loginFlow/loginFlow";
import { loginScreenOptions } from "../../loginScreenOptions";
import { confirmedAgeAtom } from "../../rememberedOnDevice";
import { getLoginOnlyRoutes, renderLoginScreen } from "../../renderLoginScreen";
import { linkScreens } from "../linkScreens";
import { makeAnswers, userToken, type Answers, type SentCall } from "../../testing/answers";

let mockAnswers: Answers = {};
let mockCalls: SentCall[] = [];
jest.mock("@/api/restApi", () => ({
  restApi: async (path: string, token: string | null, method: string, body: SentCall["body"]) => {
    const call = { path, token, method, body };
    mockCalls.push(call);
    const answer = mockAnswers[`${method} ${path}`];
    if (!answer) throw new TypeError("Network request failed");
    return answer(call);
  },
}));
jest.mock("@/platform/secureStorage", () => ({
  secureStorage: jest.requireActual("@/platform/memoryStorage").makeMemoryStorage(),
}));
jest.mock("@/platform/keyValueStorage", () => ({
  keyValueStorage: jest.requireActual("@/platform/memoryStorage").makeMemoryStorage(),
}));
jest.mock("@/platform/pushMessaging", () => ({ getPushToken: async () => "push-secret" }));
jest.mock("@/platform/attestation", () => ({ getAttestationToken: async () => ({ token: "genuine" }) }));
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/** Lets time pass, so that answers arrive and transitions end. */
export const pass = (ms = 600) => act(() => jest.advanceTimersByTimeAsync(ms));

export const getRoute = () => navigationRef.getCurrentRoute()?.name;
export const getAlerts = () => atoms.get(alertsAtom).map(({ payload }) => payload.body);
export const button = (name: string) => screen.getByRole("button", { name });
export const press = async (label: string) => {
  fireEvent.press(screen.getByText(label));
  await pass();
};
const getField = () => screen.UNSAFE_getAllByType(TextInput).at(-1)!;
export const getText = (): string => getField().props.value;
export const type = async (text: string) => {
  fireEvent.changeText(getField(), text);
  await pass();
};

const Nothing = () => null;

const signInWorld = getLoginOnlyRoutes().map(renderLoginScreen);
const guestsWorld = (
  <>
    <OuterRootStack.Screen name="TOP_LEVEL" component={Nothing} />
    {Object.entries(linkScreens).map(([name, component]) => (
      <OuterRootStack.Screen key={name} name={name as keyof typeof linkScreens} component={component} />
    ))}
  </>
);

type Options = {
  answers?: Answers;
  accounts?: LocalUser[];
  clearStore?: () => Promise<unknown>;
  /** Signs a guest in, and shows the screens for adding an address. */
  isGuest?: boolean;
};

export const showSignIn = async ({
  answers = makeAnswers(),
  accounts = [],
  clearStore = async () => [],
  isGuest = false,
}: Options = {}) => {
  mockAnswers = answers;
  mockCalls = [];
  setLiveClients({ client: { clearStore }, gqlSagaClient: {} } as never);
  const { store } = runDucks(appUserDucks);
  atoms.set(alertsAtom, []);
  await atoms.set(confirmedAgeAtom, null as never);
  for (const machine of [authServiceMachineAtom, localUserServiceMachineAtom, loginFlowMachineAtom]) {
    atoms.get(machine as typeof loginFlowMachineAtom);
    await jest.advanceTimersByTimeAsync(0);
    atoms.set(machine as typeof loginFlowMachineAtom, RESTART);
  }
  accounts.forEach((account) => sendOnSetCurrentUser(account));
  if (isGuest) atoms.set(authServiceMachineAtom, { type: "onSignedIn", userToken });

  render(
    <AtomProvider store={atoms}>
      <StoreProvider store={store}>
        <SafeAreaProvider initialMetrics={metrics}>
          <NavigationContainer ref={navigationRef}>
            <OuterRootStack.Navigator id={OUTER_ROOT_STACK} screenOptions={loginScreenOptions()}>
              {isGuest ? guestsWorld : signInWorld}
            </OuterRootStack.Navigator>
          </NavigationContainer>
        </SafeAreaProvider>
      </StoreProvider>
    </AtomProvider>,
  );
  await pass();
  return { answers, calls: mockCalls, store };
};
