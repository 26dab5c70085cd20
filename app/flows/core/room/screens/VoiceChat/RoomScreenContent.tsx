import { useAtomValue } from "jotai";
import { View } from "react-native";
import { orientationRotatingAtom } from "@/components/orientation/orientationAtoms";
import { DisconnectingMessage } from "./components/DisconnectingMessage";
import { OutdatedWebView } from "./components/OutdatedWebView";
import { RoomLanding } from "./components/RoomLanding";
import { RoomWaitingStatus } from "./components/RoomWaitingStatus";
import { RunningGame } from "./RunningGame";
import type { ChosenGame } from "./useChosenGame";
import type { SystemWebViewStatus } from "./useSystemWebViewStatus";

type RoomScreenContentProps = {
  chosenGame: ChosenGame;
  isEnding: boolean;
  webViewStatus: SystemWebViewStatus;
};

/** What the room is about right now. */
export const RoomScreenContent = ({ chosenGame, isEnding, webViewStatus }: RoomScreenContentProps) => {
  const { game, gameInfo, gameVersion, isChosen, isWaiting } = chosenGame;
  const isTurning = useAtomValue(orientationRotatingAtom);

  if (isEnding) return <DisconnectingMessage />;
  if (isWaiting)
    return (
      <RoomWaitingStatus
        previewImgUrl={game?.previewImgUrl}
        title={game?.title}
        minPlayers={gameVersion?.multiplayerMinPlayers}
      />
    );
  if (!isChosen || !gameInfo || webViewStatus === "UNKNOWN") return <RoomLanding />;
  if (webViewStatus === "OUTDATED") return <OutdatedWebView />;
  return isTurning ? <View /> : <RunningGame gameInfo={gameInfo} />;
};
