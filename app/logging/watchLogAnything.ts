import { call, select, takeEvery } from "redux-saga/effects";
import { restApi } from "@/ducks/rest/restApi";
import type { Saga } from "@/ducks/duck";
import { languageData } from "@/referenceData/spokenLanguages";
import type { State } from "@/store/initialState";
import { reportArrival } from "./arrivals";
import { LOG_ANYTHING } from "./logAnything";
import type { LogAnythingAction } from "./logAnything";
import { buildLogRecord } from "./logRecord";

const getClientLanguage = ({ userToken, chosenPrimaryLanguage }: State["persistedAcrossUpdates"]) =>
  userToken && chosenPrimaryLanguage ? (languageData[chosenPrimaryLanguage]?.iso6391Code ?? null) : null;

function* logAnything(action: LogAnythingAction): Saga {
  try {
    const { persistedAcrossUpdates }: State = yield select();
    const record = buildLogRecord(
      action.category,
      action.logPayload,
      getClientLanguage(persistedAcrossUpdates),
    );
    yield call(restApi, "functions/wendle-logger", persistedAcrossUpdates.userToken, "POST", record, "");
    reportArrival(action, true);
  } catch {
    // A lost record is lost: a report about it could not be delivered either.
    reportArrival(action, false);
  }
}

/** Sends every log record at once, each for itself. */
export function* watchLogAnything(): Saga {
  yield takeEvery(LOG_ANYTHING, logAnything);
}
