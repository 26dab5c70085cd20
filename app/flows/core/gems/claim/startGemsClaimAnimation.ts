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
  /** Whether the server gives the gems; at once for those that it has given already. */
  claimed?: Promise<boolean>;
  /** The server's part of the balance before it gave them, if that was earlier. */
  balanceBefore?: number;
};

const changeFlights = (change: (flights: readonly Flight[]) => readonly Flight[]) =>
  store.set(gemsClaimAnimationStateAtom, (state) => ({
    ...state,
    animationsInProgress: change(state.animationsInProgress),
  }));

/** Lets gems fly into the purse, or puts them there at once where no purse is in sight. */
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
