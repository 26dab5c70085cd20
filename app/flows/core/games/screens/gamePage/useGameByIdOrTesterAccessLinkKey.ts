import { useEffect } from "react";
import { errHandler } from "@/graphql/errHandler";
import { staticTr, t } from "@/translation/tr";
import { refetchImmediately, RefetchReason } from "../../refetch/refetchGames";
import { useGameQuery } from "../../useGameQuery";
import { useGrantGameTesterAccessMutation } from "./useGrantGameTesterAccessMutation";

/** A playtest link brings a game that only its testers see: its key has to be shown first. */
export const useGameByIdOrTesterAccessLinkKey = (linkKey: string | undefined, gameId: number) => {
  const { grantGameTesterAccess, game: granted } = useGrantGameTesterAccessMutation();
  // Once let in, the page follows its game as any other does.
  const known = useGameQuery({
    id: granted?.gameId ?? gameId,
    fetchPolicy: "cache-first",
    skip: Boolean(linkKey) && !granted,
  });

  useEffect(() => {
    if (!linkKey) return;
    let isHere = true;
    const ask = async () => {
      try {
        await grantGameTesterAccess(linkKey);
        refetchImmediately(RefetchReason.PLAYTEST_LINK_OPENED);
      } catch (err) {
        const alert: [string, "ERR"] = [
          staticTr(t("This game could not be opened. Please try again.")),
          "ERR",
        ];
        if (isHere) errHandler(err, { default: { alert } });
      }
    };
    void ask();
    return () => {
      isHere = false;
    };
  }, [grantGameTesterAccess, linkKey]);

  return { game: known.game ?? granted };
};
