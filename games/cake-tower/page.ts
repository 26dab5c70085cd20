/** Cake Tower, with the best height in the page's own storage. */
import "./baking";
import { keepBestOn } from "./best";

const keyOf = (playerId: number) => `cake-tower-best-${playerId}`;

/** A browser may forbid storage to a page that is embedded in another one. */
const attempt = <Value>(access: () => Value) => {
  try {
    return access();
  } catch {
    return undefined;
  }
};

keepBestOn({
  read: (playerId) => attempt(() => localStorage.getItem(keyOf(playerId))),
  write: (playerId, best) => attempt(() => localStorage.setItem(keyOf(playerId), best)),
});
