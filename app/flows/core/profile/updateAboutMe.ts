import { select } from "redux-saga/effects";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { UpdateAboutMeDocument, type UpdateAboutMeMutationVariables } from "@/graphql/documents.generated";
import { navigate } from "@/routes/navigationService";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { msg } from "@/translation/tr";
import { showOnProfile } from "./showOnProfile";

const actionRootName = "appUser/updateAboutMe";

const setIsSaving =
  (isSaving: boolean) =>
  ({ appUser }: State) => {
    appUser.aboutMe.isSaving = isSaving;
  };

/** The server checks the text, and may refuse it. */
export const updateAboutMe = gqlSagaAction({
  actionRootName,
  gqlQuery: UpdateAboutMeDocument,
  *constructApiPayload({ aboutMe }): Saga<UpdateAboutMeMutationVariables> {
    const { appUser }: State = yield select();
    if (appUser.id === null) throw { msg: "Nobody is signed in" };
    return { aboutMe, userId: appUser.id };
  },
  normalizeResponse: ({ data }): CompletedAction & { aboutMe: string | null } => ({
    type: actionRootName,
    status: "COMPLETED",
    aboutMe: data.updateUserProfileEditableByUserId?.user?.userProfileEditable?.aboutMe ?? null,
  }),
  reducer: {
    STARTED: setIsSaving(true),
    COMPLETED: (state, { aboutMe }) => {
      state.appUser.aboutMe = { text: aboutMe, isSaving: false };
    },
    ERROR: setIsSaving(false),
  },
  options: {
    errorAlert: msg("Error saving About Me. Please try again!"),
    customErrorCallback: {
      CHECK_ABOUT_ME_BLOCKED_COMMUNITY_STANDARD: () => navigate("BLOCKED_COMMUNITY_STANDARD_POP_UP"),
      CHECK_ABOUT_ME_BLOCKED_PERSONAL_INFO: () => navigate("BLOCKED_PERSONAL_INFO_POP_UP"),
    },
    *onSuccess({ onSuccess }, { aboutMe }): Saga<void> {
      const { appUser }: State = yield select();
      showOnProfile(appUser.id, { aboutMe });
      onSuccess?.current();
    },
  },
});
