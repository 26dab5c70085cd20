/*
 * Tells the user that voice chat is coming before a first search. The button records that the
 * message was displayed, then passes the journey and the game on to `openFindTeammate`.
 */
import { change, dispatch } from "@/requests/request";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { useParams } from "@/routes/useParams";
import { noTr, staticTr, t } from "@/translation/tr";
import { openFindTeammate } from "../openFindTeammate";

export const FirstTimeMatchingPopUp = () => {
  const { userJourney, withGameId } = useParams("FIRST_TIME_MATCHING_POP_UP");

  const go = () => {
    dispatch(change("FIRST_QUICK_MATCH_MSG_DISPLAYED"));
    const step = { view: "FirstTimeMatchingPopUp", action: { type: "tapStartMatching" } };
    // The step is appended to a copy, so the route's own params stay as they were.
    openFindTeammate({ userJourney: [...userJourney, step], withGameId });
  };

  return (
    <CorePopUp
      heading={staticTr(t("Heads up!"))}
      subheading={staticTr(
        t("You're going to be on voice chat with another gamer on {0}. Get ready to chat and play!", {
          0: noTr.ZINT,
        }),
      )}
      buttons={[{ type: "primary", variant: "cta", label: staticTr(t("Let's go!")), onPress: go }]}
    />
  );
};
