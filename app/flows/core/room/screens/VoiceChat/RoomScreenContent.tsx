/*
 * Picks one view through a chain of early returns, so their order is the priority: leaving the
 * room beats waiting for players, which beats the landing page, then the outdated web view, and a
 * game comes last. Everything it decides by comes in as props, except whether the screen is
 * turning, which it reads from an atom.
 */
import { useAtomValue } from "jotai";
import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationRotatingAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";
import { OutdatedWebView } from "./components/OutdatedWebView";
import { RoomLanding } from "./components/RoomLanding";
import { RoomWaitingStatus } from "./components/RoomWaitingStatus";
import { RunningGame } from "./RunningGame";
import type { ChosenGame } from "./useChosenGame";
import type { SystemWebViewStatus } from "./useSystemWebViewStatus";

const DisconnectingMessage = () => (
  <View style={styles.content}>
    <Image source={nativeAssets.iconLeaveTitleImage} resizeMode="contain" style={styles.picture} />
    <PlioText type="bodyBold" colorType="light" align="center">
      {staticTr(t("Disconnecting…"))}
    </PlioText>
  </View>
);

type RoomScreenContentProps = {
  chosenGame: ChosenGame;
  isEnding: boolean;
  webViewStatus: SystemWebViewStatus;
};

/** The middle of the room's screen: a game, or the reason why there is none. */
export const RoomScreenContent = ({ chosenGame, isEnding, webViewStatus }: RoomScreenContentProps) => {
  const { game, gameInfo, gameVersion, isChosen, isWaiting } = chosenGame;
  const isTurning = useAtomValue(orientationRotatingAtom);

  if (isEnding) return <DisconnectingMessage />;
  // The game's record may not be there yet, so each detail can be undefined.
  if (isWaiting)
    return (
      <RoomWaitingStatus
        previewImgUrl={game?.previewImgUrl}
        title={game?.title}
        minPlayers={gameVersion?.multiplayerMinPlayers}
      />
    );
  // While the web view's status is unknown, the landing page is shown, so that neither a game nor
  // the notice about an outdated web view appears too early.
  if (!isChosen || !gameInfo || webViewStatus === "UNKNOWN") return <RoomLanding />;
  if (webViewStatus === "OUTDATED") return <OutdatedWebView />;
  // The game is unmounted while the screen turns, and mounts anew afterwards.
  return isTurning ? <View /> : <RunningGame gameInfo={gameInfo} />;
};

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: "center", justifyContent: "center", gap: rel(8) },
  picture: { width: wp(30), height: wp(30) },
});
