/*
 * Fetches one group by id and passes it through mapGroup. A missing or zero id gives "SKIP", a
 * missing answer an undefined group.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { GroupDocument } from "@/graphql/documents.generated";
import { mapGroup } from "@/graphql/queries/mapFriend";

/** A conversation with its newest message only. */
export const useGroupQuery = createQueryHook(GroupDocument, {
  variables: ({ id }: { id?: number | null }) => (id ? { id } : "SKIP"),
  data: (answer) => ({ group: answer?.groupById ? mapGroup(answer.groupById) : undefined }),
});
