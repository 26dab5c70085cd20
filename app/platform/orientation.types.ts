export type Orientation = "PORTRAIT" | "LANDSCAPE-LEFT" | "LANDSCAPE-RIGHT";

/** How the phone itself is held. */
export type DeviceOrientation = Orientation | "PORTRAIT-UPSIDEDOWN" | "UNKNOWN";

export type OrientationLock = "portrait" | "landscape";
