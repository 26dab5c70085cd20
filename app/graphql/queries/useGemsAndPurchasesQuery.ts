import { createQueryHook } from "../createQueryHook";
import { GemsAndPurchasesDocument } from "../documents.generated";

export const useGemsAndPurchasesQuery = createQueryHook(GemsAndPurchasesDocument, {
  data: (answer) => ({
    gems: answer?.currentUser?.userPrivateReadonly?.gems ?? 0,
    purchases: answer?.currentUser ? answer.currentUser.userPurchases.nodes : [],
  }),
});
