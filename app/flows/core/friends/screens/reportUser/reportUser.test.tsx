/*
 * Drives the flow of reporting a user through its routes against a test server, and checks the
 * requests sent, the alerts shown, the routes left open and the friends left in the list. Before
 * each test, the client's cache is emptied and filled again with one friend, and the server is set
 * to accept reports with id 5. Tests that need another answer replace it before they press the
 * button that sends the report. Timers are fake, so time has to be moved on by the test.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { FriendsAndGroupsDocument, OrderedGameCommentsDocument } from "@/graphql/documents.generated";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { startTestServer } from "@/graphql/testing/testServer";
import { onHardwareBack } from "@/platform/hardwareBack";
import { activateLanguage, addLanguage } from "@/translation/activeLanguage";
import { navigate, navigationRef } from "@/routes/navigationService";
import { alerts, currentParams, openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";

// Records the callbacks registered for the phone's back button, so that the last test can fetch
// the latest one and call it.
jest.mock("@/platform/hardwareBack", () => ({ onHardwareBack: jest.fn(() => () => undefined) }));

let server: ReturnType<typeof startTestServer>;
beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer({
    currentUserFriends: { nodes: [{ id: 20, aboutUserId: 2, requestGroup: null, joinableRoom: null }] },
    currentUserReportUser: { userUserFeedback: { id: 5 } },
  });
  // The tests share one client. What an earlier test left in its cache, such as a list without the
  // reported friend, has to go before the list is loaded again.
  await client.clearStore();
  await client.query({ query: FriendsAndGroupsDocument });
});

/**
 * Reads the list outside of a component. The ids are those of the users, not of the friendships:
 * the node with id 20 about user 2 comes out as 2.
 */
const friendIds = () => useFriendsAndGroupsQuery.read({}).friends.map(({ id }) => id);
/**
 * Gives the variables of the requests with this name, so that one comparison covers both how many
 * were sent and what they carried.
 */
const sent = (name: string) =>
  server.requests.filter(({ operationName }) => operationName === name).map(({ variables }) => variables);
/**
 * Replaces the answer for requests still to come. It may also be a function, which can throw or
 * return a promise.
 */
const answerWith = (answer: unknown) => {
  server.fields.currentUserReportUser = answer;
};
/**
 * The code in the second brackets decides which alert follows: USER_REPORT_USER_DUPLICATE_REPORT
 * has its own, while SOMETHING ends in the default one.
 */
const refuse = (code: string) => () => {
  throw new Error(`[halvo][${code}]`);
};

const target = { feedbackType: "LIVE", aboutUserId: 2, displayName: "Ada", roomId: 9 } as const;

it("files a report for the reason that was picked, and ends on the tabs", async () => {
  const comments = { query: OrderedGameCommentsDocument, variables: { gameId: 3, first: 10 } };
  // Only active queries are fetched again after a report, so the comments must be watched while it
  // is filed. The subscription causes the first of the two requests counted below.
  const shownComments = client.watchQuery(comments).subscribe(() => undefined);
  const { press } = await openRoute("REPORT_USER_ACTION_SHEET", { params: target });
  expect(screen.getByText("What went wrong with Ada")).toBeTruthy();
  await press("Offensive name");
  // The pop-up has taken the place of the sheet, and got the sheet's params plus the id of the
  // picked reason.
  expect([openRoutes(), currentParams()]).toEqual([
    ["CORE", "REPORT_USER_CONFIRMATION_POP_UP"],
    { ...target, reasonId: 2 },
  ]);
  await press("Yes");
  // The server is sent the type of the reason, not its id: 2 becomes OFFENSIVE_NAME.
  expect(sent("reportUser")).toEqual([
    { aboutUserId: 2, type: "LIVE", reportReason: "OFFENSIVE_NAME", roomId: 9 },
  ]);
  expect([openRoutes(), alerts(), friendIds()]).toEqual([
    ["CORE"],
    [["SUCCESS", "Report submitted successfully."]],
    [],
  ]);
  // Fetched again, without those of the blocked user.
  expect(sent("OrderedGameComments").length).toBe(2);
  shownComments.unsubscribe();
});

it("leaves the user on the screen that they have opened before the answer", async () => {
  let answer = (_value: object) => {};
  // Holds the report open. The executor stores its resolve function here, and the request stays
  // unanswered until the test calls it, after the user has moved on.
  answerWith(() => new Promise((resolve) => (answer = resolve)));
  const { press } = await openRoute("REPORT_USER_CONFIRMATION_POP_UP", {
    params: { ...target, reasonId: 2 },
  });
  await press("Yes");
  act(() => navigate("SETTINGS"));
  answer({ userUserFeedback: { id: 5 } });
  await pass();
  // SETTINGS stays on top, since a late answer must not close a screen opened in the meantime. The
  // friend is removed all the same.
  expect([openRoutes(), friendIds()]).toEqual([["CORE", "SETTINGS"], []]);
});

it("gives the reasons in the user's language", async () => {
  addLanguage({ code: "es", messages: { "Offensive name": "Nombre ofensivo" }, plurals: () => "other" });
  activateLanguage("es");
  await openRoute("REPORT_USER_ACTION_SHEET", { params: target });
  expect(screen.getByText("Nombre ofensivo")).toBeTruthy();
  screen.unmount();
  await openRoute("REPORT_USER", {
    params: { userToReport: { aboutUserId: 2, displayName: "Ada" }, feedbackType: "LIVE" },
  });
  expect(screen.getByText("Nombre ofensivo")).toBeTruthy();
  // The active language outlives a test, and the tests below look for English texts.
  activateLanguage("en");
});

// Covers an answer without a report, an error code without a case of its own, and a duplicate. In
// the title, %# becomes the index of the case.
it.each([
  [{ userUserFeedback: null }, "Error saving feedback. Please try again!"],
  [refuse("SOMETHING"), "Error saving feedback. Please try again!"],
  [refuse("USER_REPORT_USER_DUPLICATE_REPORT"), "Error. You already reported this user."],
])("does not pretend that a report was filed (%#)", async (answer, alert) => {
  answerWith(answer);
  const { press } = await openRoute("REPORT_USER_CONFIRMATION_POP_UP", {
    params: { ...target, reasonId: 99 },
  });
  await press("Yes");
  // A reason id that cannot be resolved, here 99, still goes out as a report, with the type OTHER.
  expect(sent("reportUser")).toMatchObject([{ reportReason: "OTHER" }]);
  // After a failure the friend must stay in the list, so user 2 is still there.
  expect([alerts(), friendIds()]).toEqual([[["ERR", alert]], [2]]);
});

it("does not send a report again by itself when its answer was lost", async () => {
  const { press } = await openRoute("REPORT_USER_CONFIRMATION_POP_UP", {
    params: { ...target, reasonId: 2 },
  });
  // Fails one request only: it removes itself before it returns the network error. A second
  // attempt would therefore succeed and be counted below.
  server.answer = () => {
    server.answer = null;
    return Response.error();
  };
  await press("Yes");
  expect(alerts()).toEqual([["ERR", "Error saving feedback. Please try again!"]]);
  // Ten seconds of fake time give a delayed retry the chance to show itself.
  await pass(10_000);
  expect(sent("reportUser")).toHaveLength(1);
});

describe("on full screens", () => {
  // Opens the report above SETTINGS and files it for a group, so that the tests below start from
  // the screen that follows. The flag decides whether leaving it later goes to the tabs or back to
  // SETTINGS.
  const fileReport = async (popToTopAfterReportOrRemove: boolean) => {
    const userToReport = { aboutUserId: 2, displayName: "Ada" };
    const route = await openRoute("SETTINGS");
    await act(async () =>
      navigate("REPORT_USER", {
        userToReport,
        feedbackType: "GROUP",
        groupId: 4,
        popToTopAfterReportOrRemove,
      }),
    );
    await pass();
    await route.press("Submit");
    // Without a chosen reason, Submit sends nothing.
    expect(sent("reportUser")).toEqual([]);
    fireEvent.press(screen.getByRole("radio", { name: "Used insulting language" }));
    await route.press("Submit");
    expect(sent("reportUser")).toEqual([
      { aboutUserId: 2, type: "GROUP", reportReason: "INSULT", groupId: 4 },
    ]);
    return route;
  };
  // Names the innermost focused route, which here is a screen within the report's own stack.
  const currentRoute = () => navigationRef.getCurrentRoute()?.name;

  it("takes a comment of ten characters to a filed report", async () => {
    const { press } = await fileReport(true);
    await press("Add comment");
    const warning = () => screen.queryByText(/^Please use at least 10 characters/) !== null;
    const type = (text: string) =>
      fireEvent.changeText(screen.getByPlaceholderText(/^Tell us more about what happened/), text);
    // The warning does not appear before the first attempt to submit, and goes away as soon as the
    // text is long enough.
    expect(warning()).toBe(false);
    // Each text states its own length: "9 letters" has nine characters, one too few, and "10
    // letters" has exactly ten, the least that is accepted.
    type("9 letters");
    await press("Submit");
    expect([warning(), sent("updateUserUserFeedback")]).toEqual([true, []]);
    type("10 letters");
    expect(warning()).toBe(false);
    await press("Submit");
    expect(sent("updateUserUserFeedback")).toEqual([{ id: 5, comment: "10 letters" }]);
    // The report was opened with popToTopAfterReportOrRemove set, so SETTINGS is closed along with
    // it.
    expect(openRoutes()).toEqual(["CORE"]);
  });

  it("goes back to where it was opened, by the phone's own button too", async () => {
    await fileReport(false);
    expect(currentRoute()).toBe("SUBMITTED");
    const [pressBack] = jest.mocked(onHardwareBack).mock.lastCall!;
    // In React Native, a handler that returns true has dealt with the press, and the system does
    // nothing more about it.
    await act(async () => expect(pressBack()).toBe(true));
    await pass();
    expect(openRoutes()).toEqual(["CORE", "SETTINGS"]);
  });
});
