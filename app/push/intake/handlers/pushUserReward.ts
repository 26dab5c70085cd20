import { updateQuery } from "@/graphql/cacheEdits";
import { GemsAndPurchasesDocument } from "@/graphql/documents.generated";

export const pushUserReward = ({ gems }: { gems: number }) =>
  updateQuery({
    query: GemsAndPurchasesDocument,
    produceNewData: ({ currentUser }) => {
      if (currentUser?.userPrivateReadonly) currentUser.userPrivateReadonly.gems = gems;
    },
  });
