import { createQueryHook } from "@/graphql/createQueryHook";
import { CurationDocument } from "@/graphql/documents.generated";
import type { CurationKey } from "@/referenceData/enums.generated";
import { mapCuration } from "./curationRecord";
import { useGamesQuery } from "./useGamesQuery";

/** One curation by its key. The answer also updates the curation in the cached catalogue. */
export const useCurationQuery = createQueryHook(CurationDocument, {
  variables: ({ key }: { key: CurationKey }) => ({ key }),
  data: (answer) => {
    const curation = answer?.currentUserCurationByKey;
    if (!curation) return { curation: null };
    const { games, gamesMap } = useGamesQuery.read({});
    return { curation: mapCuration(curation, games, gamesMap) };
  },
});
