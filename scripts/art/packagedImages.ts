/** All images in the app package, by the names that the app uses for them. */
import { backgrounds } from "./backgrounds";
import { effects } from "./effects";
import { iconPictures } from "./iconPictures";
import { illustrations } from "./illustrations";
import type { Picture } from "./picture";
import { popUpPictures } from "./popUpPictures";

const photographic = new Set([
  "artCommentsScreenBackround",
  "artCreateRoomBackground",
  "artLaunchScreenBackground",
  "artLiveBackgroundBackdrop",
  "artLiveBackgroundBackdropSmall",
  "artMsgScreenBackground",
  "artNewAvatars",
  "artNewRoomBackground",
  "artNewRoomBackgroundLandscape",
  "artNoGamePreview",
  "artPlioAgain",
  "artRoomsTabBackround",
]);

const pictures: Record<string, () => Picture> = {
  ...backgrounds,
  ...effects,
  ...iconPictures,
  ...illustrations,
  ...popUpPictures,
};

/** "artNoWifi2" is the resource "art_no_wifi_2". */
const resourceName = (name: string) =>
  name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`).replace(/\d+/g, "_$&");

export const packagedImages = Object.keys(pictures)
  .sort()
  .map((name) => ({
    name,
    resource: resourceName(name),
    extension: photographic.has(name) ? ("jpg" as const) : ("png" as const),
    draw: pictures[name] as () => Picture,
  }));
