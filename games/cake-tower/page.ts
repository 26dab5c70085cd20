/** The best cake stays in the page's own storage. */
import "./baking";
import { keepBestOn } from "./best";

const KEY = "cake-tower-best";

/** A browser may keep a page inside another from storing anything. */
const attempt = <Value>(access: () => Value) => {
  try {
    return access();
  } catch {
    return undefined;
  }
};

void keepBestOn({
  read: () => attempt(() => localStorage.getItem(KEY)),
  write: (best) => attempt(() => localStorage.setItem(KEY, best)),
});
