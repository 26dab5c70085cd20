import type { RewardData } from "@/alerts/alertsAtom";
import { createAlert } from "@/alerts/createAlert";

type Reward = { title?: string; body?: string } & RewardData;

/** Stays until its gems are collected or it is waved away. */
export const createRewardAlert = ({ title, body = "", ...rewardData }: Reward) =>
  createAlert({ mode: "REWARD", title, body, rewardData, persistent: true });
