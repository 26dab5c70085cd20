/*
 * Opens the feedback route on a fake GraphQL server and checks what is sent, which alerts appear
 * and which routes remain open. A test changes the reply by setting `server.fields` before it
 * opens the screen, presses a button by its label, then reads `answers()`, `alerts()` or
 * `openRoutes()`. The hardware back module is mocked, so a test can call the registered handler
 * itself and see when it is released.
 */
import { act } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { alerts, openRoute, openRoutes } from "@/navigation/testing/openRoute";
import { onHardwareBack } from "@/platform/hardwareBack";
import "@/start/relativeTime";

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables whose names
 * start with "mock". The inner arrow function reads this one when called, after it has been
 * assigned.
 */
const mockStopHolding = jest.fn();
jest.mock("@/platform/hardwareBack", () => ({ onHardwareBack: jest.fn(() => mockStopHolding) }));

let server: ReturnType<typeof startTestServer>;
beforeEach(async () => {
  jest.useFakeTimers();
  // Clears recorded calls but keeps implementations, so `onHardwareBack` still returns
  // `mockStopHolding`.
  jest.clearAllMocks();
  server = startTestServer({ userUserFriends: { nodes: [] } });
  await client.clearStore();
});

const feedbackInfo = {
  roomId: 9,
  userId: 2,
  displayName: "Bo",
  avatar: [7],
  roomEndedAt: "2030-01-01T00:00:00Z",
};
const open = () => openRoute("BASIC_FEEDBACK", { params: { feedbackInfo }, state: { appUser: { id: 1 } } });
const answers = () =>
  server.requests.flatMap(({ operationName, variables }) =>
    operationName === "createFeedbackAndComments" ? [variables] : [],
  );

it.each([
  ["Yeah 👍", "GOOD", true],
  ["Skip", "BAD", false],
])("sends the answer of the button %s", async (label, experience, addFriend) => {
  await (await open()).press(label);
  expect(answers()).toEqual([{ userId: 1, aboutUserId: 2, roomId: 9, experience, addFriend }]);
  expect(openRoutes()).toEqual(["CORE"]);
});

it.each([
  [
    "has said it too",
    { id: 5, userId: 1, aboutUserId: 2, status: "FRIEND" },
    [["SUCCESS", "You became friends with Bo!"]],
  ],
  ["has not said it yet", null, []],
])("after a yes, shows the right alerts when the other user %s", async (_, friendship, told) => {
  server.fields.userUserFriendByUserIdAndAboutUserId = friendship;
  await (await open()).press("Yeah 👍");
  expect(alerts()).toEqual(told);
});

it("does not offer to add somebody who is a friend already", async () => {
  const friendship = { aboutUserId: 2, status: "FRIEND", joinableRoom: null, requestGroup: null };
  server.fields.userUserFriends = { nodes: [friendship] };
  await (await open()).press("Continue");
  expect(answers()).toMatchObject([{ experience: "SKIPPED", addFriend: false }]);
});

it("cannot be left without an answer, unless sending the answer has failed", async () => {
  // A field that throws makes the mutation fail, which here has to release the back button and
  // leave the screen open.
  server.fields.upsertUserUserFeedbackByRoomIdAndUserIdAndAboutUserId = () => {
    throw new Error("[halvo][SOMETHING]");
  };
  const { press } = await open();
  const [holdBack] = jest.mocked(onHardwareBack).mock.lastCall!;
  await act(async () => expect(holdBack()).toBe(true));
  expect(mockStopHolding).not.toHaveBeenCalled();

  await press("Yeah 👍");
  expect([alerts(), openRoutes()]).toEqual([
    [["ERR", "Error saving feedback. Please try again!"]],
    ["CORE", "BASIC_FEEDBACK"],
  ]);
  expect(mockStopHolding).toHaveBeenCalled();
  await press("Back");
  expect(openRoutes()).toEqual(["CORE"]);
});
