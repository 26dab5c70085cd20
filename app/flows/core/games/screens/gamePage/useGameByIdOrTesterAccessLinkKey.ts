/*
 * Finds the game for the page, either by id or, with a playtest link, by first asking the server
 * for access. With a linkKey the query is skipped until the mutation returns a game, whose gameId
 * then replaces the given one. A game that does not exist closes the route with an alert; a
 * refused key shows the same text.
 */
import { useMutation } from "@apollo/client/react";
import { useRoute } from "@react-navigation/native";
import { useCallback, useEffect } from "react";
import { alertErr } from "@/alerts/createAlert";
import { GrantGameTesterAccessDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { closeRoute } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { mapGame } from "../../gameRecord";
import { refetchImmediately, RefetchReason } from "../../refetchGames";
import { useGameQuery } from "../../useGameQuery";

const describeFailure = () => staticTr(t("This game could not be opened. Please try again."));

const useGrantGameTesterAccessMutation = () => {
  const [send, { data }] = useMutation(GrantGameTesterAccessDocument);
  const grantGameTesterAccess = useCallback((linkKey: string) => send({ variables: { linkKey } }), [send]);
  const game = data?.currentUserGrantGameTesterAccess?.game;
  return { grantGameTesterAccess, game: game ? mapGame(game) : null };
};

/** A playtest link opens a game that only testers can load: the server first has to accept the link's key. */
export const useGameByIdOrTesterAccessLinkKey = (linkKey: string | undefined, gameId: number) => {
  const { key } = useRoute();
  const { grantGameTesterAccess, game: granted } = useGrantGameTesterAccessMutation();
  // Once access is granted, the game is read from the cache like any other.
  const skip = Boolean(linkKey) && !granted;
  const known = useGameQuery({ id: granted?.gameId ?? gameId, fetchPolicy: "cache-first", skip });

  // Just a null from the server counts. While loading or after a failed request gameById is
  // undefined, and the page must stay open.
  const isUnknown = !skip && !granted && known.data?.gameById === null;
  useEffect(() => {
    if (!isUnknown) return;
    alertErr(describeFailure());
    closeRoute(key);
  }, [isUnknown, key]);

  useEffect(() => {
    if (!linkKey) return;
    // Turned off on leaving or when the key changes, so a late refusal does not alert on another
    // page. The refetch after a grant still runs.
    let isHere = true;
    const ask = async () => {
      try {
        await grantGameTesterAccess(linkKey);
        refetchImmediately(RefetchReason.PLAYTEST_LINK_OPENED);
      } catch (err) {
        if (isHere) errHandler(err, { default: { alert: describeFailure() } });
      }
    };
    void ask();
    return () => {
      isHere = false;
    };
  }, [grantGameTesterAccess, linkKey]);

  // Until the cache read delivers, the mutation's own game is shown.
  return { game: known.game ?? granted };
};
