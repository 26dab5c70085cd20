/*
 * Builds the address of a game's page by adding the app's parameters to whatever query the game's
 * own address has, with its hash kept at the end.
 */
import { platform } from "@/platform/platform";

type GamePage = {
  gameUrl: string;
  gameId: number;
  gameVersionId: number;
  clientProtocolVersion: number;
  sdkProtocolVersion: number;
  verboseLogging: boolean;
};

/** The address tells the page about the app, in its query. */
export const makeGameAddress = ({
  gameUrl,
  gameId,
  gameVersionId,
  clientProtocolVersion,
  sdkProtocolVersion,
  verboseLogging,
}: GamePage): string => {
  // Conditions that do not hold leave `false`, which the filter takes out.
  const parameters = [
    "startMuted=1",
    platform.OS === "android" && "customPostMessages=1",
    verboseLogging && "verboseLogging=1",
    `gameId=${gameId}`,
    `gameVersionId=${gameVersionId}`,
    "supportsGameOverTie=1",
    `clientProtocolVersion=${clientProtocolVersion}`,
    `sdkProtocolVersion=${sdkProtocolVersion}`,
  ].filter(Boolean);
  const [address = "", hash] = gameUrl.split("#", 2);
  // `a?x=1#top` becomes `a?x=1&startMuted=1…#top`, while `a?` needs no joint.
  const joint = !address.includes("?") ? "?" : /[?&]$/.test(address) ? "" : "&";
  return address + joint + parameters.join("&") + (hash === undefined ? "" : `#${hash}`);
};
