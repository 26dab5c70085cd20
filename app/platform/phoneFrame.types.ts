import type { PhoneAppState } from "./phone.types";
import type { NotificationButton, NotificationMessage } from "./notifications.types";
import type { DeviceOrientation, Orientation, OrientationLock } from "./orientation.types";

/** A notification as the shade shows it. */
export type ShownNotification = {
  id: string;
  title?: string;
  body?: string;
  icon?: string;
  messages?: NotificationMessage[];
  buttons: NotificationButton[];
  /** Milliseconds since the epoch. */
  shownAt: number;
  /** Slides in from above when it is new, with a sound. */
  isLoud: boolean;
  /** Goes on sounding until it is gone. */
  isRinging: boolean;
  /** Takes the whole screen while the app is in the background. */
  isFullScreen: boolean;
  /** Stays until the app removes it. */
  isOngoing: boolean;
  chronometerFrom?: number;
};

/** From the app to the page around the phone. */
export type PhoneMessage =
  /** The app runs, again or for the first time, and wants to know how the phone is held. */
  | { type: "started" }
  | { type: "orientationLocked"; lock: OrientationLock }
  | { type: "statusBarHidden"; hidden: boolean }
  | { type: "vibrated"; milliseconds: number }
  /** All of them, each time one comes, changes or goes. */
  | { type: "notificationsChanged"; notifications: ShownNotification[] }
  | { type: "notificationShadeClosed" }
  /** The push service reaches the phone here, also while the app is closed. */
  | { type: "pushServiceJoined"; address: string }
  /** Another app of the phone would be in front now, with this text. */
  | { type: "otherAppOpened"; app: string; text: string };

/** From the page around the phone to the app. */
export type FrameMessage =
  /** The answer to "started", and what follows when any of it changes. */
  | {
      type: "phoneChanged";
      appState: PhoneAppState;
      /** How the picture lies in the window, which has its new size already. */
      orientation: Orientation;
      deviceOrientation: DeviceOrientation;
      /** Address beginnings such as "whatsapp:" that an installed app opens. */
      installedApps: string[];
    }
  | { type: "backPressed" }
  | { type: "linkOpened"; url: string }
  | { type: "shaken" }
  /** The phone ran out of memory for the page that the app shows. */
  | { type: "webViewCrashed" }
  | { type: "keyboardChanged"; height: number }
  /** Without a key the notification itself was pressed. */
  | { type: "notificationPressed"; id: string; key?: string }
  | { type: "notificationDismissed"; id: string }
  /** Has woken the app. */
  | { type: "pushCame"; push: string };
