/*
 * Actions around the device and the steps before signing in: making this device the active one,
 * asking for a token, looking up the guest account, and checking the age. The requests build their
 * payload from device data, and their reducers record the outcome in `login`, `appUser` or
 * `persistedAcrossUpdates`. The age check is steered by `confirmAgeFlowStatus`, where null means
 * that no check is going on, and `finishConfirmAgeFlow` closes it.
 */
import { call, put, select } from "redux-saga/effects";
import { request } from "@/requests/request";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction, Saga } from "@/store/duck";
import { plainDuck } from "@/ducks/plainDuck";
import { restSagaAction } from "@/ducks/rest/restSagaAction";
import type { State } from "@/store/initialState";
import { getDeviceId } from "@/platform/getDeviceId";
import {
  isBelowMinimumAllowedAge,
  saveConservativeAge,
  setConservativeBirthYearInput,
} from "@/flows/login/conservativeAge";
import { connectionAlert, getDeviceFields, getInitialLinkFields, logLoginFlow } from "./olderRequests";

/**
 * Makes a reducer for either value, so that STARTED and ERROR can use it directly.
 */
const setIsMakingActive =
  (isMakingDeviceActive: boolean) =>
  ({ login }: State) => {
    login.isMakingDeviceActive = isMakingDeviceActive;
  };

export const olderUpdateActiveDevice = restSagaAction({
  actionRootName: "UPDATE_ACTIVE_DEVICE",
  urlSlug: "/client/update-active-device",
  constructApiPayload: () => ({ newDeviceId: getDeviceId() }),
  normalizeResponse: (): CompletedAction => ({ type: "UPDATE_ACTIVE_DEVICE", status: "COMPLETED" }),
  reducer: {
    STARTED: setIsMakingActive(true),
    // Two changes are needed here, so the made reducer is called by hand with the same state.
    COMPLETED: (state) => {
      setIsMakingActive(false)(state);
      state.appUser.loginStatus = "LOGGED_IN";
    },
    ERROR: setIsMakingActive(false),
  },
  options: {
    errorAlert: connectionAlert,
    // The app is initialised again now that this device is the active one.
    *onSuccess() {
      yield put(request("appLoading/initializeApp"));
    },
  },
});

/** The server sends the token by push, not in its answer. */
export const requestUserToken = restSagaAction({
  actionRootName: "login/requestUserToken",
  urlSlug: "/public/request-auth-token",
  // On equal names the link fields win, as they are spread last.
  *constructApiPayload(): Saga<object> {
    return { ...(yield* getDeviceFields()), ...(yield* getInitialLinkFields()) };
  },
  normalizeResponse: (): CompletedAction => ({ type: "login/requestUserToken", status: "COMPLETED" }),
});

/** Fetches the name of the guest account that belongs to this device. */
export const fetchDeviceInfo = restSagaAction({
  actionRootName: "login/fetchDeviceInfo",
  urlSlug: "/public-client/device-info",
  method: "GET",
  constructApiPayload: () => undefined,
  normalizeResponse: ({ displayName }: { displayName: string | null }) => ({
    type: "login/fetchDeviceInfo",
    status: "COMPLETED" as const,
    displayName,
  }),
  reducer: {
    COMPLETED: ({ persistedAcrossUpdates }, { displayName }) => {
      persistedAcrossUpdates.appUserGuestDisplayName = displayName;
    },
    // A failed lookup clears the name, so one from an earlier lookup does not linger.
    ERROR: ({ persistedAcrossUpdates }) => {
      persistedAcrossUpdates.appUserGuestDisplayName = null;
    },
  },
});

export const toggleChooseLoginMethod = plainDuck({
  actionRootName: "login/toggleChooseLoginMethod",
  reducer: ({ login }, { visible }) => {
    login.isChooseLoginMethodVisible = visible;
  },
});

export const setConfirmAgeFlowStatus = plainDuck({
  actionRootName: "login/setConfirmAgeFlowStatus",
  reducer: ({ login }, { confirmAgeFlowStatus, chosenLoginMethod }) => {
    // Left out, the method keeps its value, so later steps of the flow need not repeat it. Null is
    // a value of its own and does overwrite it.
    if (chosenLoginMethod !== undefined) login.chosenLoginMethod = chosenLoginMethod;
    login.confirmAgeFlowStatus = confirmAgeFlowStatus;
    // Setting the status to null by this action also resets the guest's status.
    // `finishConfirmAgeFlow` sets null in its own reducer and leaves `guestStatus` as it is.
    if (confirmAgeFlowStatus === null) login.guestStatus = "NONE";
  },
});

export const finishConfirmAgeFlow = basicSagaAction({
  actionRootName: "login/finishConfirmAgeFlow",
  // Being too young does not stop the flow: the birth date is still saved and the action
  // completes, but "AGE_VERIFIED" is not logged and no guest sign-in starts.
  *sagaFunction({ type, conservativeBirthDate }): Saga<CompletedAction> {
    const { login }: State = yield select();
    const isOldEnough = !isBelowMinimumAllowedAge(conservativeBirthDate);
    if (isOldEnough) logLoginFlow("AGE_VERIFIED");
    setConservativeBirthYearInput("");
    const saving = saveConservativeAge(conservativeBirthDate);
    // The guest's sign-in reads the birth date saved above.
    if (isOldEnough && login.chosenLoginMethod === "GUEST") yield put(request("login/continueAsGuest"));
    // Waits for the saving that was started above, so that `conservativeBirthDateLoaded` is not
    // set before it is done.
    yield call(() => saving);
    return { type, status: "COMPLETED" };
  },
  reducer: {
    COMPLETED: ({ login }) => {
      login.confirmAgeFlowStatus = null;
      login.conservativeBirthDateLoaded = true;
    },
  },
});
