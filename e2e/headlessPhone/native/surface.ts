/** The surface on which the app draws its screens. Its scripts can run without one. */
import { isInBackground, openLink, setAppState } from "./device";
import { outside } from "./outside";
import { callApp } from "./reactNative";
import { isAndroid } from "./screen";
import { attempt, later } from "./tasks";

const ROOT = 1;
let isDrawn = false;

const draw = () => {
  if (isDrawn) return;
  isDrawn = true;
  attempt(() =>
    callApp("AppRegistry", "runApplication", "main", { rootTag: ROOT, initialProps: {}, fabric: true }),
  );
};

/** On Android an app that a push has started draws nothing. */
export const open = () => {
  if (!isAndroid || !isInBackground()) draw();
};

export const comeBack = () => {
  draw();
  setAppState("active");
};

export const followLink = (url: string) => {
  if (isDrawn) openLink(url);
  else outside.start.link = url;
  comeBack();
};

const scope = globalThis as unknown as { RN$stopSurface: (root: number) => void };

export const swipeAway = () => {
  setAppState("background");
  attempt(() => scope.RN$stopSurface(ROOT));
  later(() => (isDrawn = false));
};
