import { NetworkStatus, type WatchQueryFetchPolicy } from "@apollo/client";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";

/** While `isBalanceAwaited`, nothing can be bought yet. If the balance cannot be loaded, the server decides. */
export const useCanPay = (price: number, fetchPolicy: WatchQueryFetchPolicy) => {
  const { isKnown, networkStatus, gems } = useGemsAndPurchasesQuery({ fetchPolicy });
  const isBalanceAwaited = !isKnown && networkStatus === NetworkStatus.loading;
  return { balance: gems, isBalanceAwaited, canPay: !isKnown || price <= gems };
};
