import { useMutation } from "@apollo/client/react";
import { useState } from "react";
import { alertsAtom } from "@/alerts/alertsAtom";
import { fromFeatures } from "@/api/fromFeatures";
import { store } from "@/atoms/atomStore";
import { ChangeDisplayNameDocument } from "@/graphql/documents.generated";
import { isSessionOver } from "@/graphql/failures";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { logAnything } from "@/logging/logAnything";
import { createAlert } from "@/alerts/createAlert";
import { change, dispatch } from "@/requests/request";
import { getState } from "@/store/liveStore";
import { msg, staticTr, t } from "@/translation/tr";

const SPECIAL_CHARACTERS = msg("Special characters are not allowed");
/** One more than a name may have, so that the user learns why it is refused. */
const MAX_LENGTH = 16;

const normalise = (text: string) => text.replace(/\s+/g, " ").trim();

const findError = (name: string): string | undefined => {
  if (name.length < 3) return msg("3 characters minimum!");
  if (name.length > 15) return msg("15 characters maximum!");
  if (/[^A-Za-z0-9 \u00C0-\u024F\u0400-\u04FF]/.test(name)) return SPECIAL_CHARACTERS;
  if (name.replace(/\D/g, "").length > 6) return msg("6 numbers maximum!");
  return undefined;
};

const isRewardShown = () => store.get(alertsAtom).some(({ payload }) => payload.rewardData);

/** A reward on its way changes the shown balance by itself: what the name has cost is asked for after it. */
const refetchBalance = () => {
  if (!isRewardShown()) return useGemsAndPurchasesQuery.refetch({});
  const stop = store.sub(alertsAtom, () => {
    if (isRewardShown()) return;
    stop();
    useGemsAndPurchasesQuery.refetch({});
  });
};

const useChangeDisplayNameMutation = () => {
  const [mutate, { data, loading }] = useMutation(ChangeDisplayNameDocument);

  const changeDisplayName = async (displayName: string) => {
    const userId = getState().appUser.id;
    if (userId === null) throw new Error("Nobody is signed in");
    await mutate({ variables: { userId, displayName } });
    dispatch(change("appUser/updateDisplayName", { displayName }));
    fromFeatures.sendOnUpdateLocalUser({ userId, displayName });
    refetchBalance();
  };

  return { changeDisplayName, success: Boolean(data), loading };
};

type Options = { currentName?: string; withSuccessAlert?: boolean };

/** The field and the button with which somebody gives a name. */
export const useChangeDisplayName = ({ currentName = "", withSuccessAlert = false }: Options) => {
  const [text, setText] = useState(currentName);
  const [areErrorsShown, setAreErrorsShown] = useState(currentName.length >= 3);
  const { changeDisplayName, loading, success } = useChangeDisplayNameMutation();

  const displayName = normalise(text);
  const error = findError(displayName);

  const change = (typed: string) => {
    setText(typed);
    if (typed.length >= 3) setAreErrorsShown(true);
    const name = normalise(typed);
    if (name !== displayName && findError(name) === SPECIAL_CHARACTERS)
      logAnything("INFO", {
        action: "ChooseDisplayName/displayNameHandler",
        msg: "USER_DISPLAY_NAME_INVALID_CHARACTER_INPUT_ATTEMPT",
        info: { displayName: name, text: name },
      });
  };

  const save = async () => {
    // The keyboard sends too, and a second change of name costs gems.
    if (error || loading) return;
    try {
      await changeDisplayName(displayName);
    } catch (err) {
      if (!isSessionOver(err))
        createAlert({ mode: "ERR", body: staticTr(t("Error while saving. Please try again!")) });
      return;
    }
    if (withSuccessAlert)
      createAlert({ mode: "SUCCESS", body: staticTr(t("Name changed successfully! 🤩")) });
  };

  return {
    loading,
    success,
    inputProps: {
      value: text,
      onChangeText: change,
      maxLength: MAX_LENGTH,
      error: areErrorsShown && error ? staticTr(t(error)) : undefined,
    },
    ctaProps: { onPress: save, disabled: error !== undefined },
  };
};
