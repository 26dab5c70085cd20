/*
 * Sends a playtest link's key to the server and returns the granted game, mapped by mapGame; game
 * is null until the mutation has answered with one.
 */
import { useMutation } from "@apollo/client/react";
import { useCallback } from "react";
import { GrantGameTesterAccessDocument } from "@/graphql/documents.generated";
import { mapGame } from "../../gameRecord";

export const useGrantGameTesterAccessMutation = () => {
  const [send, { data }] = useMutation(GrantGameTesterAccessDocument);
  const grantGameTesterAccess = useCallback((linkKey: string) => send({ variables: { linkKey } }), [send]);
  const game = data?.currentUserGrantGameTesterAccess?.game;
  return { grantGameTesterAccess, game: game ? mapGame(game) : null };
};
