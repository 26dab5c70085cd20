/*
 * Looks up one game by its id, skips the query when the id is absent or 0, and gives null while
 * there is no game in the answer.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { GameDocument } from "@/graphql/documents.generated";
import { mapGame } from "./gameRecord";

export const useGameQuery = createQueryHook(GameDocument, {
  variables: ({ id }: { id?: number | null }) => (id ? { id } : "SKIP"),
  data: (answer) => ({ game: answer?.gameById ? mapGame(answer.gameById) : null }),
});
