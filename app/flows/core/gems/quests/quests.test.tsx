/*
 * Tests how quests from the server are mapped, shown, timed and removed. The first tests call the
 * mapping and formatting functions or render a single card with made-up records. The last one runs
 * the automatic expiry against a test server with fake timers, and reads the remaining quests from
 * the query's cache. Flags and the clock offset live in a store shared by the tests, so they are
 * reset after each.
 */
import { act, render, screen } from "@testing-library/react-native";
import { ApolloProvider } from "@apollo/client/react";
import { Provider as AtomProvider } from "jotai";
import { createStore } from "redux";
import { store } from "@/atoms/atomStore";
import { overrideFlagsAtom } from "@/config/flags/dynamicFlags";
import { client } from "@/graphql/client";
import { QuestsDocument } from "@/graphql/documents.generated";
import { serverTimeOffsetAtom } from "@/graphql/queries/serverTimeOffset";
import { startTestServer } from "@/graphql/testing/testServer";
import { appStateAtom } from "@/atoms/appStateAtom";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { formatTimeDiff } from "./formatTimeDiff";
import { QuestAutoExpiry } from "./QuestAutoExpiry";
import { QuestCard } from "./QuestCard";
import { mapQuest, useQuestsQuery } from "./useQuestsQuery";

// The cards are rendered here without a navigator, which the real useIsFocused depends on. The
// rest of the module stays real.
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
}));

afterEach(() => {
  store.set(serverTimeOffsetAtom, 0);
  store.set(overrideFlagsAtom, {});
});

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/**
 * The fields replace whole top-level entries. A test that passes its own quest object therefore
 * loses the default texts and action and has to supply what it needs. An expiredAt of null stands
 * for a quest without an end.
 */
const quest = (id: number, fields: object = {}) => ({
  id,
  status: "ACTIVE",
  updatedAt: "2024-05-01T12:00:00.000Z",
  expiredAt: null as string | null,
  quest: {
    id,
    imagePath: "quests/a.png",
    backgroundImagePath: "quests/b.jpg",
    titleTranslated: "Do it",
    subtitleTranslated: "Now",
    completedTitleTranslated: "Done",
    completedSubtitleTranslated: "",
    gemRewardAmount: 5,
    cta: { questId: id, iconName: "hammock", type: "OPEN_HOME", gameId: null },
  },
  ...fields,
});

it("has another text before and after it is done; quests that have expired or lead nowhere are left out", () => {
  // The cast lets the tests pass incomplete records that the types would refuse.
  const map = (fields: object) => mapQuest(quest(1, fields) as never);
  expect(map({})).toMatchObject({ title: "Do it", subtitle: "Now", cta: { icon: null } });
  expect(map({ status: "CLAIMED" })).toMatchObject({ title: "Done", subtitle: null });
  // These are a quest past its time, one without its details and one without an action.
  const leftOut = [{ status: "EXPIRED" }, { quest: null }, { quest: { cta: null } }];
  expect(leftOut.map(map)).toEqual([null, null, null]);
});

it("shows a quest without its button if this version of the app does not know its action", () => {
  const show = (type: string) => {
    const newQuest = mapQuest(quest(1, { quest: { titleTranslated: "Do it", cta: { type } } }) as never)!;
    render(<QuestCard quest={newQuest} userJourneyView="GemCenter" />);
    const seen = [screen.queryByText("Do it"), screen.queryByText("Go")].map(Boolean);
    // Removes the first card, so that its texts cannot be found when the second one is checked.
    screen.unmount();
    return seen;
  };
  // Both cards must show their title. Only the button depends on the action.
  expect([show("OPEN_HOME"), show("OPEN_SHOP")]).toEqual([
    [true, true],
    [true, false],
  ]);
});

// The row with 59.5 minutes shows that rounding comes before the split into hours: it becomes 60
// minutes and so "1h 00m", not "0h 60m".
it.each([
  [-1, ""],
  [0, "0h 00m"],
  [59_000, "0h 01m"],
  [59.5 * MINUTE, "1h 00m"],
  [60 * MINUTE + 1000, "1h 01m"],
  [30 * 60 * MINUTE, "30h 00m"],
])("%d milliseconds are “%s”", (time, text) => expect(formatTimeDiff(time)).toBe(text));

// By the server's clock it is already three minutes later. Quest 4, due in two minutes, is
// therefore over at the start, and quest 3, due in five, has two minutes left. Quest 2 ends after
// 30 days, which is longer than setTimeout can wait, so it checks that the wait is capped and the
// quest is not removed early.
it("quests expire by the server's clock, and one of next month stays", async () => {
  jest.useFakeTimers({ now: Date.parse("2024-05-02T00:00:00Z") });
  setLiveStore(createStore(() => initialState));
  // Counts from the phone's fake clock, not from the server's.
  const inTime = (ms: number) => ({ expiredAt: new Date(Date.now() + ms).toISOString() });
  startTestServer({
    currentUserQuests: {
      nodes: [
        quest(1),
        quest(2, inTime(30 * DAY)),
        quest(3, inTime(5 * MINUTE)),
        quest(4, inTime(2 * MINUTE)),
      ],
    },
  });
  store.set(overrideFlagsAtom, { questsBackend: true });
  store.set(appStateAtom, "active");
  // The phone's clock is three minutes late.
  store.set(serverTimeOffsetAtom, 3 * MINUTE);
  // The expiry component reads cache-first, so the cache is emptied of earlier results and then
  // filled before it is rendered.
  await client.clearStore();
  await client.query({ query: QuestsDocument });
  const open = () => useQuestsQuery.read({}).quests.map(({ id }) => id);

  render(
    <AtomProvider store={store}>
      <ApolloProvider client={client}>
        <QuestAutoExpiry />
      </ApolloProvider>
    </AtomProvider>,
  );
  // The async variant also lets pending promises settle between the timers.
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(open()).toEqual([1, 2, 3]);
  // Now 100 ms short of the two minutes that quest 3 has left, so it must still be there.
  await act(() => jest.advanceTimersByTimeAsync(2 * MINUTE - 200));
  expect(open()).toEqual([1, 2, 3]);
  // This step crosses the limit by 100 ms, and quest 3 goes.
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(open()).toEqual([1, 2]);
});
