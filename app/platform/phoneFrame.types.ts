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
  /** Repeats its sound until it is removed. */
  isRinging: boolean;
  /** Takes the whole screen while the app is in the background. */
  isFullScreen: boolean;
  /** Stays until the app removes it. */
  isOngoing: boolean;
  chronometerFrom?: number;
};

/** From the app to the page around the phone. */
export type PhoneMessage =
  /** The app has started, or its page was loaded again. The answer is "phoneChanged". */
  | { type: "started" }
  | { type: "orientationLocked"; lock: OrientationLock }
  | { type: "statusBarHidden"; hidden: boolean }
  | { type: "vibrated"; milliseconds: number }
  /** The full list, each time a notification appears, changes or disappears. */
  | { type: "notificationsChanged"; notifications: ShownNotification[] }
  | { type: "notificationShadeClosed" }
  /** The address at which the frame can receive pushes while the app is closed. */
  | { type: "pushServiceJoined"; address: string }
  /** On a real phone another app would open now, with this text. */
  | { type: "otherAppOpened"; app: string; text: string };

/** From the page around the phone to the app. */
export type FrameMessage =
  /** The answer to "started". Sent again when something in it changes. */
  | {
      type: "phoneChanged";
      appState: PhoneAppState;
      /** The orientation of the interface. The window has its new size already. */
      orientation: Orientation;
      deviceOrientation: DeviceOrientation;
      /** Address beginnings such as "whatsapp:" that an installed app opens. */
      installedApps: string[];
    }
  | { type: "backPressed" }
  | { type: "linkOpened"; url: string }
  | { type: "shaken" }
  /** The embedded web page, such as a game, has run out of memory. */
  | { type: "webViewCrashed" }
  | { type: "keyboardChanged"; height: number }
  /** Without a key the notification itself was pressed. */
  | { type: "notificationPressed"; id: string; key?: string }
  | { type: "notificationDismissed"; id: string }
  /** A push for which the frame has started the app. */
  | { type: "pushCame"; push: string };
