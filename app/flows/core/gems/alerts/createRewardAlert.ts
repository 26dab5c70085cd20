import type { RewardData } from "@/alerts/alertsAtom";
import { createAlert } from "@/alerts/createAlert";

type Reward = { title?: string; body?: string } & RewardData;

/** The alert stays until its gems are collected or the user dismisses it. */
export const createRewardAlert = ({ title, body = "", ...rewardData }: Reward) =>
  createAlert({ mode: "REWARD", title, body, rewardData, persistent: true });
