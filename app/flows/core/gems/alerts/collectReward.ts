/*
 * Claims a reward once and times its alert around the flight of gems. If a target for the gems is
 * found, the claim starts and the alert goes at once. Otherwise the alert first shows its own
 * balance, and stays until the gems have landed there.
 */
import type { RewardData } from "@/alerts/alertsAtom";
import { dismissAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { wait } from "@/utils/wait";
import { gemsClaimAnimationFullDuration, gemsClaimAnimationStateAtom } from "../claim/claimState";
import { getClaimAnimationTarget } from "../claim/claimTargets";
import { startGemsClaimAnimation } from "../claim/startGemsClaimAnimation";
import { claimQuestRewards } from "../quests/claimQuestRewards";

/** In milliseconds. */
export const rewardAlertTimings = {
  revealGemBalance: 800,
  autoClaimDelay: 200,
  gemBalanceSlideIn: 400,
  waitBeforeDismiss: 800,
};

/** Keeps a second tap, or a second mount of the alert, from collecting a reward again. */
const collected = new WeakSet<RewardData>();

const setIsSlidingIn = (rewardAlertBalanceSlideInInProgress: boolean) =>
  store.set(gemsClaimAnimationStateAtom, (state) => ({ ...state, rewardAlertBalanceSlideInInProgress }));

type Reward = {
  alertKey: string;
  rewardData: RewardData;
  /** Slides a gem balance into the alert, after `delay` milliseconds. */
  showBalance: (delay: number) => void;
};

/** Finishes even if its alert is hidden or dismissed meanwhile. */
export const collectReward = async ({ alertKey, rewardData, showBalance }: Reward): Promise<void> => {
  // Marked before the first await, so a second call finds it even while the first is waiting. The
  // check is by object identity: a copy would count as a new reward.
  if (collected.has(rewardData)) return;
  collected.add(rewardData);

  const { gems, questIds = [], autoClaim, balanceBefore } = rewardData;
  const claim = () => {
    const claimed = questIds.length > 0 ? claimQuestRewards(questIds) : undefined;
    void startGemsClaimAnimation({ gems, alertKey, claimed, balanceBefore });
  };

  if (await getClaimAnimationTarget()) {
    claim();
    dismissAlert(alertKey);
    return;
  }
  const { revealGemBalance, autoClaimDelay, gemBalanceSlideIn, waitBeforeDismiss } = rewardAlertTimings;
  const delay = autoClaim ? autoClaimDelay : revealGemBalance;
  setIsSlidingIn(true);
  showBalance(delay);
  // 200 + 400 = 600 ms with `autoClaim`, 800 + 400 = 1200 ms after a tap. Claiming sooner would
  // send gems to a balance still sliding in.
  await wait(delay + gemBalanceSlideIn);
  setIsSlidingIn(false);
  claim();
  await wait(gemsClaimAnimationFullDuration - gemBalanceSlideIn + waitBeforeDismiss);
  dismissAlert(alertKey);
};
