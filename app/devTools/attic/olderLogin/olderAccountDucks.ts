/*
 * Moves a signed-in user into the verification of the account and back out of it. Both actions
 * work through `loginStatus`, which is "VERIFYING_ACCOUNT_WHILE_LOGGED_IN" in between.
 */
import { put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { plainDuck } from "@/ducks/plainDuck";
import { change } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const VERIFY_ACCOUNT = "appUser/verifyAccount";

/** For accounts with only a phone number: sends the user back to the sign-in to add an e-mail address. */
export const verifyAccount = basicSagaAction({
  actionRootName: VERIFY_ACCOUNT,
  *sagaFunction(): Saga<CompletedAction> {
    const { loginStatus }: State["appUser"] = yield select(({ appUser }: State) => appUser);
    // Thrown before anything else happens, so in a wrong state there is neither a navigation nor a
    // changed login method.
    if (loginStatus !== "LOGGED_IN") throw { msg: "UNEXPECTED_LOGIN_STATUS", loginStatus };
    navigate("CORE");
    yield put(change("login/chooseLoginMethod", { method: "LINK_EMAIL" }));
    return { type: VERIFY_ACCOUNT, status: "COMPLETED" };
  },
  reducer: {
    COMPLETED: ({ appUser }) => {
      appUser.loginStatus = "VERIFYING_ACCOUNT_WHILE_LOGGED_IN";
    },
  },
});

export const abandonAccountVerificationWhileLoggedIn = plainDuck({
  actionRootName: "appUser/abandonAccountVerificationWhileLoggedIn",
  reducer: ({ appUser }) => {
    // Any other status is left alone, so abandoning cannot sign in a user who was not in the
    // middle of this verification.
    if (appUser.loginStatus === "VERIFYING_ACCOUNT_WHILE_LOGGED_IN") appUser.loginStatus = "LOGGED_IN";
  },
});
