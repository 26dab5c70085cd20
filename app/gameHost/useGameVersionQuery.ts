import { createQueryHook } from "@/graphql/createQueryHook";
import { GameVersionDocument } from "@/graphql/documents.generated";

type GameVersionIds = { gameId?: number | null; gameVersionId?: number | null };

export const useGameVersionQuery = createQueryHook(GameVersionDocument, {
  variables: ({ gameId, gameVersionId }: GameVersionIds) =>
    gameId && gameVersionId ? { gameId, gameVersionId } : "SKIP",
  data: (answer) => ({ gameVersion: answer?.gameVersionByGameIdAndGameVersionId ?? null }),
});
