/*
 * Sends the wanted setting to the server and stores the one that the server answers with.
 * `normalizeResponse` reads it from the answer, and the completed action carries it to the
 * reducer. If it is on and the user is in the core part of the app, the friends list is fetched
 * again and an alert confirms it.
 */
import { select } from "redux-saga/effects";
import { createAlert } from "@/alerts/createAlert";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { UpdateAllowFriendBoostDocument } from "@/graphql/documents.generated";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { appRouteSelector } from "@/routes/routeSelectors";
import type { Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { staticTr, t } from "@/translation/tr";

const actionRootName = "onboarding/updateAllowFriendBoost";

type Completed = {
  type: string;
  status: "COMPLETED";
  friendBoost: State["onboarding"]["allowFriendBoost"] | null | undefined;
};

/** Turns Friend Boost on or off, with which the server makes friends for the user. */
export const updateAllowFriendBoost = gqlSagaAction({
  actionRootName,
  gqlQuery: UpdateAllowFriendBoostDocument,
  constructApiPayload: ({ pEnabled }) => ({ pEnabled }),
  *normalizeResponse({ data }): Saga<Completed> {
    const friendBoost =
      data.currentUserUpdateFriendBoost?.query?.currentUser?.userPrivateEditable?.friendBoost;
    // Looks at the answer and not at the request, so nothing is announced if the setting did not
    // turn on.
    if (friendBoost === "ON" && appRouteSelector(yield select()) === "CORE") {
      // Not awaited, so the setting is stored without waiting for the list.
      useFriendsAndGroupsQuery.refetch({});
      createAlert({ body: staticTr(t("You turned on Friend Boost 🎉")), mode: "SUCCESS" });
    }
    return { type: actionRootName, status: "COMPLETED", friendBoost };
  },
  reducer: {
    // An answer that lacks the setting leaves the stored one as it was.
    COMPLETED: ({ onboarding }, { friendBoost }) => {
      if (friendBoost) onboarding.allowFriendBoost = friendBoost;
    },
  },
});
