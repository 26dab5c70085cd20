/*
 * Changes the display name on the server and then passes it on inside the app. The mutation is
 * awaited first, so if it fails, the store and the other features keep the old name and the caller
 * gets the error. The gem balance is fetched last, since the change may have cost something.
 */
import { useMutation } from "@apollo/client/react";
import { change, dispatch } from "@/requests/request";
import { alertsAtom } from "@/alerts/alertsAtom";
import { fromFeatures } from "@/api/fromFeatures";
import { ChangeDisplayNameDocument } from "@/graphql/documents.generated";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { store } from "@/atoms/atomStore";
import { getState } from "@/store/liveStore";

const isRewardShown = () => store.get(alertsAtom).some(({ payload }) => payload.rewardData);

/** A reward on its way changes the shown balance by itself: what the name has cost is asked for after it. */
const refetchBalance = () => {
  if (!isRewardShown()) return useGemsAndPurchasesQuery.refetch({});
  // Alerts can change several times while a reward is still among them, and those changes are
  // ignored. The subscription ends itself before the refetch, so the balance is fetched once.
  const stop = store.sub(alertsAtom, () => {
    if (isRewardShown()) return;
    stop();
    useGemsAndPurchasesQuery.refetch({});
  });
};

export const useChangeDisplayNameMutation = () => {
  const [mutate, { data, loading }] = useMutation(ChangeDisplayNameDocument);

  const changeDisplayName = async (displayName: string) => {
    // Read at the time of the call, so it is the user who is signed in then and not at the last
    // render.
    const userId = getState().appUser.id;
    if (userId === null) throw new Error("Nobody is signed in");
    await mutate({ variables: { userId, displayName } });
    dispatch(change("appUser/updateDisplayName", { displayName }));
    fromFeatures.sendOnUpdateLocalUser({ userId, displayName });
    refetchBalance();
  };

  return { changeDisplayName, success: Boolean(data), loading };
};
