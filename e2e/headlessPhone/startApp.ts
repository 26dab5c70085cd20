/** Runs the app in the phone's two engines, the app's own and the UI's, until it is closed. */
import { constants, createContext, type Script } from "node:vm";
import type { InstalledApp } from "./installApp";
import type * as AppEngine from "./native/app";
import type { Outside } from "./native/outside";
import { openNetwork } from "./network";

const lines: Outside["lines"] = new Map();

const startEngine = (scripts: Script[], outside: Outside) => {
  const context = createContext(constants.DONT_CONTEXTIFY as never);
  Object.assign(context, { outside });
  for (const script of scripts) script.runInContext(context);
  return context;
};

export const startApp = (app: InstalledApp, kept: Outside["kept"], fail: Outside["fail"]) => {
  const { platform, manifest, natives, scripts } = app;
  const network = openNetwork(app.port, fail);
  const start = performance.now();
  let isOpen = true;
  const whileOpen = (task: () => void) => () => void (isOpen && task());

  const outside: Outside = {
    platform,
    manifest,
    natives,
    kept,
    now: () => performance.now() - start,
    setTimeout: (task, delay) => Number(setTimeout(whileOpen(task), delay)),
    setInterval: (task, delay) => Number(setInterval(whileOpen(task), delay)),
    clearTimer: (id) => clearTimeout(id),
    atob,
    btoa,
    encode: (text) => new TextEncoder().encode(text),
    ...network.reach,
    fail,
    handedOver: new WeakMap(),
    engines: {},
    animated: new Map(),
    lines,
  };
  startEngine(scripts.ui, outside);
  const { phone } = startEngine(scripts.app, outside) as { phone: typeof AppEngine };
  phone.open();
  return {
    ...phone,
    hasAsked: network.hasAsked,
    setOnline: network.setOnline,
    close: () => {
      isOpen = false;
      network.close();
    },
  };
};
