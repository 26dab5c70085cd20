import type { PlatformName } from "@/platform/phone.types";

type PackagedImage = { uri: string; extension: "png" | "jpg" };

/** Android finds a packaged image by its name alone; iOS needs the extension, unless it is a PNG. */
export const packagedImageUri = ({ uri, extension }: PackagedImage, os: PlatformName): string =>
  os === "ios" && extension !== "png" ? `${uri}.${extension}` : uri;
