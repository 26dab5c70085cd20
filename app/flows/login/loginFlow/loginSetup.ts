/*
 * Supplies the actors, guards and actions that the login machine's states refer to by name,
 * together with the types of its context and events. Work that takes time is done by actors, whose
 * result or failure returns to the machine as `onDone` or `onError`. Guards answer from the
 * context, their parameters or atoms in the shared store, among them the auth machine's snapshot.
 * Actions either change the context through `assign` or reach outside, to navigation, storage,
 * alerts and logs. For the confirmed age and the first sign-in date, the context wins over the
 * stored value, which only fills a gap.
 */
import { assign, fromPromise, setup } from "xstate";
import { alertErr } from "@/alerts/createAlert";
import { dispatch, request } from "@/requests/request";
import { logAnything } from "@/logging/logAnything";
import { navigate } from "@/routes/navigationService";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { store } from "@/atoms/atomStore";
import { staticTr, t } from "@/translation/tr";
import { reasonOf } from "@/utils/Failure";
import * as authTasks from "../auth/authPromises";
import { authService, authServiceMachineAtom } from "../auth/authService";
import { isUnanswered } from "../auth/failureReason";
import {
  getConservativeAge,
  getConservativeBirthDate,
  loadConservativeAge,
  MINIMUM_AGE,
} from "../conservativeAge";
import { isLoginRoute, type LoginRouteName } from "../loginRouteNames";
import { logMachineError } from "../machineLogs";
import {
  closedScreenWatcher,
  navigateBack,
  navigationSubscriber,
  popToTop,
  routeOpener,
  showLoginScreen,
} from "../machineNavigation";
import { confirmedAgeAtom, firstLoginAtAtom, saveFirstLoginAt } from "../rememberedOnDevice";
import { settleCodeAlerts } from "../verification/codeAlerts";
import { verificationWithCodeMachine } from "../verification/verificationWithCodeMachine";
import type { LoginContext, LoginEvent } from "./loginContext";
import { pollForUpdates } from "./pollForUpdates";

/**
 * Reads the auth snapshot at the moment of the call. Nothing subscribes here, so a change in the
 * auth machine does not by itself make the login machine check its guards again.
 */
const getAuth = () => store.get(authServiceMachineAtom);

/** The stored age may have been read only after the machine had started. */
const getConfirmedAge = ({ confirmedAge }: LoginContext) => confirmedAge ?? store.get(confirmedAgeAtom);

/**
 * An unknown age does not count as too young, so callers must test for a missing age separately.
 * An age equal to `MINIMUM_AGE` is accepted, the same border as in `oldEnough`.
 */
const isConfirmedTooYoung = ({ context }: { context: LoginContext }) => {
  const age = getConfirmedAge(context);
  return age !== undefined && age < MINIMUM_AGE;
};

export const loginSetup = setup({
  types: {} as {
    context: LoginContext;
    events: LoginEvent;
    input: LoginContext;
    tags: "loading";
    /**
     * Ties the child's id to its actor, which gives `forwardToCode` a typed reference. The key
     * must equal the `id` in the machine's invoke.
     */
    children: { verificationWithCode: "verificationWithCode" };
  },

  actors: {
    navigationSubscriber,
    closedScreenWatcher,
    routeOpener,
    pollForUpdates,
    verificationWithCode: verificationWithCodeMachine,
    getReadyForAuth: fromPromise(authTasks.sendOnGetReadyForAuthPromise),
    requestAuth: fromPromise(authTasks.sendOnRequestAuthPromise),
    verifyGuest: fromPromise(authTasks.sendVerifyGuestPromise),
    activateDevice: fromPromise(authTasks.activateDevicePromise),
    signOut: fromPromise(authTasks.sendOnSignOutPromise),
    waitForSignedIn: fromPromise<void, { isSignedIn: boolean }>(({ input, signal }) =>
      authTasks.waitForSignedIn({ ...input, signal }),
    ),
    loadConservativeAge: fromPromise(async () => {
      // Has to finish before the birth date is read, since the getter below does not wait for
      // anything. Without a birth date the result is undefined, which `isAgeNewlyKnown` rejects.
      await loadConservativeAge();
      const birthDate = getConservativeBirthDate();
      return { conservativeAge: birthDate ? getConservativeAge(birthDate) : undefined };
    }),
  },

  guards: {
    isDeviceDeactivated: () => getAuth().matches("DEVICE_DEACTIVATED"),
    hasDeviceToken: () => getAuth().context.deviceToken !== "",
    isUnanswered: (_, { error }: { error: unknown }) => isUnanswered(reasonOf(error)),
    isInRoom: () => store.get(isInRoomAtom),
    isConfirmedTooYoung,
    hasConfirmedAge: ({ context }) => getConfirmedAge(context) !== undefined,
    // An age that is already confirmed, in the context or on the device, is not overridden: with a
    // `conservativeAge` of 20 and a confirmed age of 18 this is false.
    isAgeNewlyKnown: ({ context }, { conservativeAge }: { conservativeAge?: number }) =>
      Boolean(conservativeAge) && getConfirmedAge(context) === undefined,
    oldEnough: ({ context }) => context.age >= MINIMUM_AGE,
    isNextFlowNewUser: ({ context }) => context.nextFlow === "newUser",
    // Any name outside the sign-in's list counts as the signed-in app: "CORE" gives true,
    // "ENTER_AGE" gives false.
    navigatedToCore: (_, { routeName }: { routeName: string }) => !isLoginRoute(routeName),
  },

  actions: {
    navigate: (_, { routeName }: { routeName: LoginRouteName }) => showLoginScreen(routeName),
    navigateBack: () => navigateBack(),
    popToTop: () => popToTop(),
    // Looks the child up when the event comes; if it is not running, the event is dropped.
    forwardToCode: ({ self, event }) => self.getSnapshot().children.verificationWithCode?.send(event),
    openGames: () => navigate("CORE", { screen: "GAMES_TAB" }),
    explainMissingToken: () =>
      showLoginScreen(getAuth().context.failureReason === "NO_CONNECTION" ? "NO_WIFI" : "TOO_MANY_ATTEMPTS"),
    tellConnectionLost: () => void alertErr(staticTr(t("Internet issues. Check internet and try again? 😄"))),
    prepareForAuth: () => authService.sendOnStartPrepareForAuth(),
    settleCodeAlerts: () => settleCodeAlerts(),
    updatePushToken: () => void dispatch(request("push/getAndUpdatePushToken", { source: "loginMachine" })),

    setRouteName: assign((_, { routeName }: { routeName: string }) => ({ routeName })),
    setEmail: assign((_, { email }: { email: string }) => ({ enteredEmail: email })),
    setAge: assign((_, { age }: { age: number }) => ({ age })),
    loadConfirmedAgeFromStorage: assign(({ context }) => ({ confirmedAge: getConfirmedAge(context) })),
    setConfirmedAge: assign((_, { age }: { age: number }) => ({ confirmedAge: age })),
    // Writes the value from the context, so it must run after the action that sets it. An
    // undefined age leaves the stored one untouched, and the machine does not wait for the write.
    saveConfirmedAgeToStorage: ({ context: { confirmedAge } }) => {
      if (confirmedAge !== undefined) void store.set(confirmedAgeAtom, confirmedAge);
    },
    setFirstLoginAt: assign(({ context }) => ({
      firstLoginAt: context.firstLoginAt ?? store.get(firstLoginAtAtom) ?? new Date(),
    })),
    saveFirstLoginAt: () => void saveFirstLoginAt(),

    logError: (failed) => logMachineError("login", failed),
    logMessage: (_, { msg }: { msg: string }) =>
      logAnything("INFO", { action: "login", msg: `login.${msg}` }),
  },
});
