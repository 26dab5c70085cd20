/*
 * Builds one simulated phone: the app in an iframe, the phone's own screens over it and the
 * controls beside it. What the app reports comes in through `receive`. It changes the state in
 * this closure, and `tell` sends news back to the app, but only while it runs. `start` and `end`
 * bound each run. Pushes that arrive before the app runs, and dismissals made while it is closed,
 * wait in `missed` until it reports "started". The caller has to scale the phone with `draw`, and
 * again whenever its size changes.
 */
import type { FrameMessage, PhoneMessage, ShownNotification } from "../app/platform/phoneFrame.types";
import type { Orientation, OrientationLock } from "../app/platform/orientation.types";
import { openChannel } from "./channel";
import { makeControls } from "./controls";
import { make } from "./dom";
import type { Size } from "./layout";
import { createPushWatch } from "./pushWatch";
import { makeSystemScreens } from "./systemScreens";

/** The width of the case on each side of the screen. */
const CASE = 11;

type PhoneOptions = { name: "a" | "b"; label: string; screen: Size; onTurn: () => void };

const nextFrame = () => new Promise(requestAnimationFrame);

export const makePhone = ({ name, label, screen, onTurn }: PhoneOptions) => {
  const origin = `${window.location.protocol}//${name}.${window.location.host}`;
  const appsKey = `installedApps.${name}`;

  let upright = screen;
  // True from the "started" message until `end`. While the app loads, both this and `isClosed` are
  // false.
  let isRunning = false;
  let isClosed = false;
  let isInBackground = false;
  let lock: OrientationLock | undefined;
  let held: Orientation = "PORTRAIT";
  // This is in the storage of the page, which both phones share, so the key contains the name of
  // the phone.
  let installedApps: string[] = JSON.parse(localStorage.getItem(appsKey) ?? '["whatsapp:","tg:"]');

  /** The orientation of the picture. It follows `held`, the way the phone is held, unless the app has locked it. */
  const getOrientation = (): Orientation => {
    if (lock === "portrait") return "PORTRAIT";
    // A landscape lock allows both landscape sides. Only a phone held upright gets LANDSCAPE-LEFT
    // instead.
    return lock === "landscape" && held === "PORTRAIT" ? "LANDSCAPE-LEFT" : held;
  };
  const getScreen = (): Size =>
    getOrientation() === "PORTRAIT" ? upright : { width: upright.height, height: upright.width };

  const frame = make("iframe", {
    title: label,
    src: `${origin}/`,
    allow: "microphone; autoplay; clipboard-read; clipboard-write; screen-wake-lock; speaker-selection",
  });

  // The arrow function looks up `receive` when a message comes, because that constant is defined
  // further down.
  const send = openChannel(frame, origin, (message) => receive(message));
  // Drops the message if the app is not running. What must not get lost goes into `missed`
  // instead.
  const tell = (message: FrameMessage) => {
    if (isRunning) send(message);
  };
  const tellPhone = () =>
    tell({
      type: "phoneChanged",
      appState: isInBackground ? "background" : "active",
      orientation: getOrientation(),
      deviceOrientation: held,
      installedApps,
    });

  const setInBackground = (inBackground: boolean) => {
    isInBackground = inBackground;
    system.showInBackground(inBackground);
    controls.showInBackground(inBackground);
    tellPhone();
  };

  let notifications: ShownNotification[] = [];
  const showNotifications = (changed: ShownNotification[]) => {
    notifications = changed;
    system.showNotifications(changed);
    controls.showCount(changed.length);
  };

  /** Messages for a closed app, which gets them when it starts. */
  const missed: FrameMessage[] = [];

  const pushWatch = createPushWatch((push) => {
    const message: FrameMessage = { type: "pushCame", push };
    // A running app gets the push at once. A loading app finds it in `missed`. Only a closed app
    // is started, in the background, and because `start` clears `isClosed`, a second push during
    // loading does not start it again.
    if (isRunning) return tell(message);
    missed.push(message);
    if (isClosed) start("", true);
  });

  const dismiss = ({ id }: ShownNotification) => {
    const message: FrameMessage = { type: "notificationDismissed", id };
    // The card of an open app stays until the app sends its new list. A closed app cannot do that,
    // so the phone removes the card here.
    if (!isClosed) return tell(message);
    missed.push(message);
    showNotifications(notifications.filter((each) => each.id !== id));
  };

  const openApp = () => (isClosed ? start("?opened") : setInBackground(false));

  const system = makeSystemScreens({
    press: ({ id, buttons }, key) => {
      if (isClosed) return start(`?pressed=${encodeURIComponent(id)}`);
      const button = buttons.find((candidate) => candidate.key === key);
      // A press on the card itself matches no button and brings the app to the front. A button
      // does so only if it has `launchActivity`. The app hears that it is active before it hears
      // of the press.
      if (!button || button.launchActivity) setInBackground(false);
      tell({ type: "notificationPressed", id, key });
    },
    dismiss,
    openApp,
    closeApp: () => {
      // `end` comes first, so that nothing more is sent to the frame that is about to be emptied.
      // From then on the push watch listens in place of the app.
      end();
      isClosed = true;
      system.showClosed(true);
      frame.src = "about:blank";
      pushWatch.begin();
    },
  });

  const screenElement = make(
    "div",
    { class: "screen" },
    make("img", { class: "launch-logo", src: "/plio.svg", alt: "" }),
    frame,
    ...system.elements,
    make("i", { class: "camera" }),
  );
  const device = make("div", { class: "device" }, screenElement);
  const place = make("div", { class: "place" }, device);

  const animate = (keyframes: Keyframe[], options: KeyframeAnimationOptions) => {
    if (!matchMedia("(prefers-reduced-motion: reduce)").matches) place.animate(keyframes, options);
  };
  // Swings to and fro, 70 ms each way. 600 ms give 9 swings, and a vibration of 50 ms still gives
  // 2, so that it can be seen.
  const wiggle = (angle: number, milliseconds: number) =>
    animate([{ rotate: `${angle}deg` }, { rotate: `${-angle}deg` }], {
      duration: 70,
      direction: "alternate",
      iterations: Math.max(2, Math.round(milliseconds / 70)),
    });

  const applySize = () => {
    const { width, height } = getScreen();
    screenElement.style.width = `${width}px`;
    screenElement.style.height = `${height}px`;
    device.dataset.orientation = getOrientation();
  };

  /** Changes how the phone is held or locked, and tells the app once its window has the new size. */
  const turn = async (change: () => void) => {
    const before = getOrientation();
    change();
    const after = getOrientation();
    if (after !== before) {
      applySize();
      onTurn();
      // The picture starts a quarter turn off and ends at its normal style, which the empty
      // keyframe stands for. From PORTRAIT to LANDSCAPE-LEFT it starts at 90 degrees, and on the
      // way back at -90.
      const angle = before === "LANDSCAPE-LEFT" || after === "LANDSCAPE-RIGHT" ? -90 : 90;
      animate([{ rotate: `${angle}deg`, scale: 0.8, opacity: 0.4 }, {}], {
        duration: 380,
        easing: "ease-out",
      });
      // The frame needs time to take its new size. If the message came sooner, the app could still
      // measure the old one.
      await nextFrame();
      await nextFrame();
    }
    // Sent even if the picture stayed as it was, because `held` may have changed under a lock.
    tellPhone();
  };

  const turnByHand = () => {
    const isLandscape = getOrientation() !== "PORTRAIT";
    if (lock === "portrait") {
      animate([{ rotate: "0deg" }, { rotate: "-12deg" }, { rotate: "0deg" }], {
        duration: 500,
        easing: "ease",
      });
      // `held` changes only below, so the title names the opposite of its present value.
      system.showNote(
        held === "PORTRAIT" ? "Held sideways" : "Held upright",
        "Plio keeps this screen upright.",
      );
    }
    void turn(() => {
      // Under a landscape lock a turn swaps the two landscape sides. Otherwise it goes between
      // upright and LANDSCAPE-LEFT.
      if (lock === "landscape")
        held = getOrientation() === "LANDSCAPE-LEFT" ? "LANDSCAPE-RIGHT" : "LANDSCAPE-LEFT";
      else held = held === "PORTRAIT" && !isLandscape ? "LANDSCAPE-LEFT" : "PORTRAIT";
    });
  };

  /** Ends the app. Its notifications stay, except for those of a call. */
  const end = () => {
    isRunning = false;
    showNotifications(notifications.filter(({ isOngoing }) => !isOngoing));
    system.closeShade();
  };

  const start = (parameters = "", inBackground = false) => {
    end();
    isClosed = false;
    system.showClosed(false);
    setInBackground(inBackground);
    // Setting `src` loads the app anew even if the address is the same. The push watch is not
    // ended here, so it covers the loading time too.
    frame.src = `${origin}/${parameters}`;
  };

  const startWithLink = (url: string) => start(`?link=${encodeURIComponent(url)}`);

  const controls = makeControls({
    back: () => tell({ type: "backPressed" }),
    toggleHome: () => (isInBackground ? openApp() : setInBackground(true)),
    toggleShade: system.toggleShade,
    turn: turnByHand,
    shake: () => {
      wiggle(5, 600);
      tell({ type: "shaken" });
    },
    crashGame: () => tell({ type: "webViewCrashed" }),
    openLink: (url) => {
      if (isClosed) return startWithLink(url);
      setInBackground(false);
      tell({ type: "linkOpened", url });
    },
    startWithLink,
    getInstalledApps: () => installedApps,
    setInstalledApps: (changed) => {
      installedApps = changed;
      localStorage.setItem(appsKey, JSON.stringify(changed));
      tellPhone();
    },
    reset: () => {
      // `start` alone would keep the notifications that are not ongoing.
      showNotifications([]);
      start("?justInstalled");
    },
  });

  const receive = (message: PhoneMessage) => {
    switch (message.type) {
      case "started":
        // Has to be set before `turn`, or `tell` would drop the messages below. A fresh app has
        // locked and hidden nothing yet, so the marks of the previous run are cleared.
        isRunning = true;
        lock = undefined;
        system.hideStatusBar(false);
        // First the app has to know whether it is in the foreground.
        return void turn(() => (held = "PORTRAIT")).then(() => missed.splice(0).forEach(tell));
      case "orientationLocked":
        system.hideNote();
        return void turn(() => {
          lock = message.lock;
          held = lock === "portrait" ? "PORTRAIT" : "LANDSCAPE-LEFT";
        });
      case "statusBarHidden":
        return system.hideStatusBar(message.hidden);
      case "vibrated":
        return void wiggle(0.6, message.milliseconds);
      case "notificationsChanged":
        return showNotifications(message.notifications);
      case "pushServiceJoined":
        return pushWatch.end(message.address);
      case "notificationShadeClosed":
        return system.closeShade();
      case "otherAppOpened":
        return system.showOtherApp(message.app, message.text);
    }
  };

  applySize();

  return {
    element: make("section", { class: `phone phone-${name}`, "aria-label": label }, place, controls.element),
    /** The size with the case, at full scale. */
    getSize: (): Size => ({ width: getScreen().width + 2 * CASE, height: getScreen().height + 2 * CASE }),
    draw: (scale: number) => {
      const { width, height } = getScreen();
      // A CSS scale leaves the layout size alone, so `place` gets the scaled size itself. A screen
      // 375 wide at scale 0.5 takes (375 + 22) * 0.5 = 198.5 pixels.
      device.style.scale = String(scale);
      place.style.width = `${(width + 2 * CASE) * scale}px`;
      place.style.height = `${(height + 2 * CASE) * scale}px`;
    },
    /** Starts the app again, because it computes its sizes when it loads. */
    setScreen: (size: Size) => {
      upright = size;
      applySize();
      start();
    },
  };
};
