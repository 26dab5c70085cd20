import { NetworkStatus, type WatchQueryFetchPolicy } from "@apollo/client";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";

/** An unknown balance is not an empty one: a seller waits for the first answer. Where none comes, the server decides. */
export const useCanPay = (price: number, fetchPolicy: WatchQueryFetchPolicy) => {
  const { isKnown, networkStatus, gems } = useGemsAndPurchasesQuery({ fetchPolicy });
  const isBalanceAwaited = !isKnown && networkStatus === NetworkStatus.loading;
  return { balance: gems, isBalanceAwaited, canPay: !isKnown || price <= gems };
};
