/*
 * Puts the gem count from a reward push into the cached gems query.
 */
import { updateQuery } from "@/graphql/cacheEdits";
import { GemsAndPurchasesDocument } from "@/graphql/documents.generated";
import type { PushPayloads } from "../pushPayloads";

export const pushUserReward = ({ gems }: PushPayloads["PUSH_USER_REWARD"]) =>
  updateQuery({
    query: GemsAndPurchasesDocument,
    produceNewData: ({ currentUser }) => {
      // The count replaces the old one, so a repeated push adds nothing.
      if (currentUser?.userPrivateReadonly) currentUser.userPrivateReadonly.gems = gems;
    },
  });
