/*
 * Connects the room to the game's host: the ids come from the props, the protocol versions from
 * the store and the game's record from a query. The host is rendered whether or not the record has
 * arrived, and is told the difference through `game`.
 */
import { NetworkStatus } from "@apollo/client";
import { useGameQuery } from "@/flows/core/games/useGameQuery";
import { MultiplayerGame } from "@/gameHost/MultiplayerGame";
import type { GameInfo } from "@/roomEngine/dependencies/roomTypes";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { GameEndedOverlay } from "../../components/GameEndedOverlay/GameEndedOverlay";
import { GameSpectatingOverlay } from "../../components/GameEndedOverlay/GameSpectatingOverlay";

/**
 * Defined outside the component, so that the host gets the same object on each render.
 */
const overlays = { GameEndedOverlay, GameSpectatingOverlay };
const openGames = () => navigate("ROOM_GAMES");

/** Only a few rooms send detailed logs. */
const useVerboseLogging = () => {
  const roomId = useTypedSelector(({ room }) => room.id);
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  // Room 1200 logs for everybody, room 1234 only for users such as 66, because 1234 + 66 = 1300.
  // Without a room id, nobody does.
  return Boolean(roomId && (roomId % 100 === 0 || (userId && (roomId + userId) % 100 === 0)));
};

export const RunningGame = ({ gameInfo: { gameId, gameVersion } }: { gameInfo: GameInfo }) => {
  const { clientProtocolVersion, sdkProtocolVersion } = useTypedSelector(({ room }) => room);
  const { game, loading, networkStatus } = useGameQuery({ id: gameId, fetchPolicy: "cache-first" });
  // `refetch`: a game that already runs without its record is not interrupted while that is requested again.
  const isAwaited = loading && networkStatus !== NetworkStatus.refetch;
  // For `game`, undefined means that the record is still awaited, and null that the request ended
  // without one. It stays null during a refetch.
  return (
    <MultiplayerGame
      gameId={gameId}
      version={gameVersion}
      clientProtocolVersion={clientProtocolVersion}
      sdkProtocolVersion={sdkProtocolVersion}
      verboseLogging={useVerboseLogging()}
      game={game ?? (isAwaited ? undefined : null)}
      overlays={overlays}
      onGamesPress={openGames}
    />
  );
};
