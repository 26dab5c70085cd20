/** Cake Tower, with the best height kept by the app on the phone, and a picture of the last cake to share. */
import { getOwn, round } from "../cake-tower/baking";
import { keepBestOn } from "../cake-tower/best";
import { askApp, tellApp } from "../kit/page/app";
import { t } from "../kit/page/tr";
import { paintCake } from "./picture";

const keyOf = (playerId: number) => `best-${playerId}`;

keepBestOn({
  read: async (playerId) => (await askApp({ type: "STORAGE_READ_REQ", key: keyOf(playerId) })).value,
  write: (playerId, value) => askApp({ type: "STORAGE_WRITE_REQ", key: keyOf(playerId), value }),
});

const button = document.querySelector("button")!;
button.textContent = t("Show my cake");
button.addEventListener("click", () => {
  const own = getOwn();
  if (own) tellApp({ type: "SHOW_SHARE_IMAGE", img: paintCake(own.tower) });
});

const follow = () => {
  button.hidden = !round.over || !getOwn()?.height;
  requestAnimationFrame(follow);
};
follow();
