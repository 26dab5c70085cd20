import { useState, useSyncExternalStore } from "react";
import { createEmitter } from "@/utils/createEmitter";
import { isPictureKept } from "./keptPictures";

/** In points a second. At this speed nobody recognises the pictures that pass by. */
const FLYING_SPEED = 1500;
/** In milliseconds. A list counts as calm again after this time without a fast step. */
const CALM_AFTER = 200;
/** In milliseconds. After a longer pause, the distance to the last place says nothing about the speed. */
const REST = 500;

const places = new WeakMap<Element, { left: number; top: number; time: number }>();
const calm = createEmitter();
let calmingDown: ReturnType<typeof setTimeout> | undefined;

const onScroll = ({ target, timeStamp: time }: Event) => {
  if (!(target instanceof Element)) return;
  const { scrollLeft: left, scrollTop: top } = target;
  const last = places.get(target);
  places.set(target, { left, top, time });
  if (!last || time - last.time > REST) return;
  const way = Math.abs(left - last.left) + Math.abs(top - last.top);
  if ((way / (time - last.time)) * 1000 < FLYING_SPEED) return;
  clearTimeout(calmingDown);
  calmingDown = setTimeout(() => {
    calmingDown = undefined;
    calm.emit();
  }, CALM_AFTER);
};
document.addEventListener("scroll", onScroll, { capture: true, passive: true });

const isAnyListFlying = () => calmingDown !== undefined;

/** False for a new picture while a list scrolls fast: fetching every picture that passes would make it stutter. */
export const useIsWorthFetching = (uri: string) => {
  const isFlying = useSyncExternalStore(calm.listen, isAnyListFlying);
  const [wantedUri, setWantedUri] = useState<string>();
  const isWanted = uri === wantedUri || !isFlying || isPictureKept(uri);
  if (isWanted && uri !== wantedUri) setWantedUri(uri);
  return isWanted;
};
