import { select } from "redux-saga/effects";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { refetchImmediately, RefetchReason } from "@/flows/core/games/refetchGames";
import { useQuestsQuery } from "@/flows/core/gems/quests/useQuestsQuery";
import {
  UpdateLanguagePreferencesDocument,
  type UpdateLanguagePreferencesMutationVariables,
} from "@/graphql/documents.generated";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { msg } from "@/translation/tr";
import { showOnProfile } from "../showOnProfile";

const actionRootName = "UPDATE_LANGUAGE_PREFERENCES";

type Completed = CompletedAction & {
  primaryLanguageId: number | null;
  secondaryLanguageId: number | null;
  isLanguageOnboardingCompleted: boolean;
};

const setIsSaving =
  (isSaving: boolean) =>
  ({ appUser }: State) => {
    appUser.isSavingLanguages = isSaving;
  };

/** Saves the languages that the user speaks. The interface uses them, too. */
export const updateLanguagePreferences = gqlSagaAction({
  actionRootName,
  gqlQuery: UpdateLanguagePreferencesDocument,
  *constructApiPayload({
    primaryLanguageId,
    secondaryLanguageId,
  }): Saga<UpdateLanguagePreferencesMutationVariables> {
    const { appUser }: State = yield select();
    if (appUser.id === null) throw { msg: "Nobody is signed in" };
    return { userId: appUser.id, primaryLanguageId, secondaryLanguageId };
  },
  normalizeResponse: ({ data }): Completed => {
    const saved = data.updateUserProfileEditableByUserId?.user?.userProfileEditable;
    // Fetches texts that the server translates again, in the new language.
    refetchImmediately(RefetchReason.LANGUAGE_CHANGE);
    useQuestsQuery.refetch({});
    return {
      type: actionRootName,
      status: "COMPLETED",
      primaryLanguageId: saved?.primaryLanguageId || null,
      secondaryLanguageId: saved?.secondaryLanguageId || null,
      isLanguageOnboardingCompleted: saved?.isLanguageOnboardingCompleted ?? false,
    };
  },
  reducer: {
    STARTED: setIsSaving(true),
    COMPLETED: (state, { primaryLanguageId, secondaryLanguageId }) => {
      setIsSaving(false)(state);
      state.persistedAcrossUpdates.chosenPrimaryLanguage = primaryLanguageId;
      state.persistedAcrossUpdates.chosenSecondaryLanguage = secondaryLanguageId;
    },
    ERROR: setIsSaving(false),
  },
  options: {
    errorAlert: msg("Error while saving. Please try again!"),
    *onSuccess(_request, { primaryLanguageId, secondaryLanguageId }): Saga<void> {
      const { appUser }: State = yield select();
      showOnProfile(appUser.id, { primaryLanguageId, secondaryLanguageId });
    },
  },
});
