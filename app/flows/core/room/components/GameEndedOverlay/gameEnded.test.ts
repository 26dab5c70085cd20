import { renderHook } from "@testing-library/react-native";
import type { GameOverContext, GamePlayer, GameResult } from "@/gameHost/protocol/messages";
import { logAnything } from "@/logging/logAnything";
import { content } from "./content";
import { formatHighScore } from "./formatHighScore";
import { getGameEndedContent } from "./getGameEndedContent";
import { useGameEndedContent } from "./useGameEndedContent";

jest.mock("@/logging/logAnything", () => ({
  ...jest.requireActual("@/logging/logAnything"),
  logAnything: jest.fn(),
}));

const { funText } = content.copy;
const players = Object.fromEntries(
  ["a", "b", "c", "d"].map((id): [string, GamePlayer] => [
    id,
    { playerId: id, displayName: id.toUpperCase(), avatarUrl: `https://x.test/${id}` },
  ]),
);
const ended = (options?: GameOverContext["options"]): GameOverContext => ({
  reason: "gameEnded",
  players,
  options,
});
const resultsOf = (...results: GameResult[]) =>
  ended({ players: Object.fromEntries(results.map((result, index) => ["abcd"[index], result])) });

/** The title, the players in the pictures, the bold line, and the list that the last line was picked from. */
const describeEnd = (context: GameOverContext, myPlayerId: string | null) => {
  const { title, players: named = [], labelBold, label } = getGameEndedContent(context, myPlayerId, content);
  const list = Object.entries(funText).find(([, lines]) => (lines as string[]).includes(label!))?.[0];
  return [title, named.map(({ playerId }) => playerId).join(""), labelBold, list ?? label];
};

it.each<[string, GameOverContext, string | null, unknown[]]>([
  ["all won", resultsOf("WON", "WON"), "a", ["You won!", "ab", undefined, "winner"]],
  ["everyone won", ended({ everyone: "WON" }), "a", ["You won!", "abcd", undefined, "winner"]],
  ["won alone", resultsOf("WON", "LOST", "LOST"), "a", ["You won!", "a", "You won!", "winner"]],
  [
    "won with others",
    resultsOf("WON", "WON", "WON", "LOST"),
    "a",
    ["You won!", "abc", "A, B and C won!", "winner"],
  ],
  ["lost to one", resultsOf("WON", "LOST"), "b", ["You lost!", "a", "A won!", "loser"]],
  ["lost to a tie", resultsOf("TIE", "TIE", "LOST"), "c", ["You lost!", "ab", "A and B tied!", "loser"]],
  ["all lost", resultsOf("LOST", "LOST"), "a", ["You lost!", "ab", undefined, "loser"]],
  ["tied alone", resultsOf("TIE", "LOST"), "a", ["You tied!", "a", "You tied!", undefined]],
  ["watched a tie", resultsOf("TIE", "TIE"), null, ["Game Over!", "ab", "A and B tied!", undefined]],
  ["watched a winner", resultsOf("LOST", "WON"), "spectator", ["Game Over!", "b", "B won!", "spectator"]],
  [
    "no options",
    ended(),
    "a",
    ["Game Over!", "abcd", undefined, "Time for a rematch or to try another game? 🥳"],
  ],
  [
    "the game failed",
    { reason: "err", players },
    "a",
    ["Game Over!", "", undefined, "The game had an unexpected error."],
  ],
])("%s", (_case, context, me, expected) => expect(describeEnd(context, me)).toEqual(expected));

it("ranks by score, keeps the order of equal ones, and names the best", () => {
  const scored = ended({ players: { a: 50, b: 250, c: 50 } });
  const { title, scores } = getGameEndedContent(scored, "b", content);
  expect([title, scores?.map(({ player }) => player.playerId)]).toEqual(["You won!", ["b", "a", "c"]]);
  expect(getGameEndedContent(scored, "a", content).title).toBe("B won!");
  expect(getGameEndedContent(ended({ players: { a: 1 } }), "a", content).title).toBe("Game Over!");
  expect([250, 17.5, 999999, 1e6, 1712312, 25e6].map(formatHighScore)).toEqual([
    "250",
    "17.5",
    "999999",
    "1,000K",
    "1.7M",
    "25M",
  ]);
});

it("gives a whole team one score", () => {
  const team = ended({ everyone: 1712312, minimizePopUp: true });
  expect(getGameEndedContent(team, null, content)).toMatchObject({
    title: "Team Score",
    titleUnder: "1,712,312!",
    titleMinimized: "Team Score: 1,712,312!",
    collapsedInitially: true,
  });
});

it.each([
  { reason: "meteor", players },
  { reason: "playerLeft" },
  { reason: "playerLeft", players: { a: null } },
  { reason: "minPlayers", players: { a: { ...players.a, displayName: { en: "A" } } } },
  { reason: "gameEnded", players: { a: { ...players.a, avatarUrl: 7 } } },
  ended({ players: {} }),
  ended({}),
  ended({ players: { z: 7 } }),
  ended({ players: { a: 7, b: "WON" } as never }),
  ended({ players: { a: "DREW" as GameResult } }),
])("only says that the game is over for an end that it cannot read: %j", (context) => {
  jest.mocked(logAnything).mockClear();
  const { result, rerender } = renderHook(() =>
    useGameEndedContent(context as GameOverContext, "a", content),
  );
  rerender({});
  expect(result.current.title).toBe("Game Over!");
  expect(logAnything).toHaveBeenCalledTimes(1);
});
