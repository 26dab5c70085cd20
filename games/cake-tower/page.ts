/** The best cake stays in the page's own storage. */
import "./baking";
import { keepBestOn } from "./best";

const keyOf = (playerId: number) => `cake-tower-best-${playerId}`;

/** A browser may keep a page inside another from storing anything. */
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
