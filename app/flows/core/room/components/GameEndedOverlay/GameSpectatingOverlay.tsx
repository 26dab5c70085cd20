import { Image } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { rel } from "@/components/tokens/sizes";
import type { GameSpectatingOverlayProps } from "@/gameHost/HostedGame";
import { staticTr, t } from "@/translation/tr";
import { BottomBar } from "./BottomBar";

/** For users who came too late for this round. */
export const GameSpectatingOverlay = ({ onGamesPress }: GameSpectatingOverlayProps) => (
  <BottomBar
    background="purpleHeart"
    icon={
      <Image source={nativeAssets.artGameEndedIconSpectator} style={{ width: rel(32), height: rel(32) }} />
    }
    text={staticTr(t("You are spectating!"))}
    onGamesPress={onGamesPress}
  />
);
