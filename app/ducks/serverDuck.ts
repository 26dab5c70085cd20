/** Shared by the ducks that call the server over GraphQL or REST. */
import { call, put, select } from "redux-saga/effects";
import type { errorParser } from "@/api/errorParser";
import { request } from "@/requests/request";
import type { Saga, Worker } from "@/store/duck";
import type { State } from "@/store/initialState";
import { getErrorText, raiseErrorAlert } from "./errorAlert";
import type { FailureKind } from "./runRequest";

/** Fails without a token. If the app still counts the user as signed in, it signs them out. */
export function* needUserToken(): Saga<string> {
  const { appUser, persistedAcrossUpdates }: State = yield select();
  if (persistedAcrossUpdates.userToken) return persistedAcrossUpdates.userToken;
  if (appUser.loginStatus !== "LOGGED_OUT") yield put(request("appUser/clientLogout"));
  throw { msg: "Auth token not available" };
}

type Answers<Args extends unknown[]> = {
  errorAlert?: string;
  customErrorCallback?: Record<string, Worker<[msg: string, ...Args]>>;
};

/** Runs the duck's handlers for the server's error codes. If it has none for them, the user reads an alert. */
export function* answerServerError<Args extends unknown[]>(
  { codes, msg }: ReturnType<typeof errorParser>,
  kind: FailureKind,
  { errorAlert, customErrorCallback = {} }: Answers<Args>,
  ...args: Args
): Saga {
  const handlers = codes.toArray().filter((code) => Object.hasOwn(customErrorCallback, code));
  for (const code of handlers)
    yield call(customErrorCallback[code]!, getErrorText(errorAlert, msg) ?? "", ...args);
  if (handlers.length === 0 && errorAlert && kind !== "CANCELLED") raiseErrorAlert(errorAlert, msg);
}
