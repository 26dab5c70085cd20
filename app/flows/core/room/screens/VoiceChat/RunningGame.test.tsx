/*
 * Checks that repeated, failing requests for a game's record do not restart the game. The web view
 * is replaced by a component that reports when it mounts, and fake time runs while the server
 * keeps refusing.
 */
import { useEffect } from "react";
import { appStateAtom } from "@/atoms/appStateAtom";
import { store as atoms } from "@/atoms/atomStore";
import { startTestServer } from "@/graphql/testing/testServer";
import { pass, renderNavigator } from "@/navigation/testing/openRoute";
import { giveFakePhone } from "@/roomEngine/testing/setIsInRoom";
import { wait } from "@/utils/wait";
import { RunningGame } from "./RunningGame";

/**
 * Called from an effect without dependencies, so it counts mounts, not renders.
 */
const opened = jest.fn();
const Page = () => {
  useEffect(() => void opened(), []);
  return null;
};
jest.mock("react-native-webview", () => ({ __esModule: true, default: () => <Page /> }));

test("a game that is played without its record goes on while that is asked for again", async () => {
  jest.useFakeTimers();
  giveFakePhone();
  atoms.set(appStateAtom, "active");
  const gameUrl = "https://games.test/cake-tower/";
  // The delay keeps each request pending for a while, so the game is also rendered during a
  // request.
  const refuse = jest.fn(async () => {
    await wait(1000);
    throw new Error("canceling statement due to timeout");
  });
  startTestServer({
    gameVersionByGameIdAndGameVersionId: { gameId: 7, gameVersionId: 1, gameUrl },
    gameById: refuse,
  });
  renderNavigator(<RunningGame gameInfo={{ gameId: 7, gameVersion: 1 } as never} />);
  for (let second = 0; second < 10; second++) await pass(1000);
  expect(refuse.mock.calls.length).toBeGreaterThan(1);
  // A second call would mean that the page was closed and loaded again.
  expect(opened).toHaveBeenCalledTimes(1);
});
