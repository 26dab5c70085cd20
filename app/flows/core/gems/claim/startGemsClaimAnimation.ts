import { store } from "@/atoms/atomStore";
import { playSound } from "@/roomEngine/audio/soundService";
import { wait } from "@/utils/wait";
import {
  gemsClaimAnimationFullDuration,
  gemsClaimAnimationStateAtom,
  landingTime,
  type Flight,
} from "./claimState";
import { getClaimAnimationTarget } from "./claimTargets";
import { expectGems } from "./shownBalance";

type Claim = {
  gems: number;
  alertKey?: string;
  /** Whether the server gives the gems. Left out if it has given them already. */
  claimed?: Promise<boolean>;
  /** `readServersPart()` from before the server gave the gems, if that was earlier. */
  balanceBefore?: number;
};

const changeFlights = (change: (flights: readonly Flight[]) => readonly Flight[]) =>
  store.set(gemsClaimAnimationStateAtom, (state) => ({
    ...state,
    animationsInProgress: change(state.animationsInProgress),
  }));

/** Lets gems fly to the balance and adds them there. If no balance is in view, they are added at once. */
export const startGemsClaimAnimation = async ({
  gems,
  alertKey,
  claimed = Promise.resolve(true),
  balanceBefore,
}: Claim): Promise<void> => {
  const expected = expectGems(gems, balanceBefore);
  let isRefused = false;
  void claimed.then((isGiven) => (isRefused = !isGiven));

  const hasPurse = (await getClaimAnimationTarget()) !== undefined;
  if (hasPurse) {
    const animationId = Math.random();
    changeFlights((flights) => [...flights, { animationId, gems, alertKey }]);
    setTimeout(
      () => changeFlights((flights) => flights.filter((flight) => flight.animationId !== animationId)),
      gemsClaimAnimationFullDuration,
    );
    await wait(landingTime);
  }
  if (!isRefused) {
    expected.land();
    if (hasPurse) void playSound("gemWin");
  }
  await expected.settle(await claimed);
};
