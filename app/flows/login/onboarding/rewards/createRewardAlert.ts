import { createAlert } from "@/alerts/createAlert";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";

type Reward = { title?: string; body?: string; gems: number; autoClaim: boolean; questIds?: number[] };

/** Nothing flies to the balance yet: the alert goes by itself, and the server tells the new balance. */
export const createRewardAlert = ({ title, body = "", ...rewardData }: Reward) => {
  createAlert({ mode: "REWARD", title, body, rewardData });
  useGemsAndPurchasesQuery.refetch({});
};
