import { act, fireEvent, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { goBack } from "@/routes/navigationService";
import { alerts, openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";

jest.mock("@/platform/randomValues", () => ({ getRandomId: () => "showing-1" }));

let server: ReturnType<typeof startTestServer>;
const variablesOf = (name: string) =>
  server.requests.filter(({ operationName }) => operationName === name).map(({ variables }) => variables);
const refuse = (code: string) => () => {
  throw new Error(`[halvo][${code}]`);
};

beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer();
  await client.clearStore();
});

const open = async (shareLink = "https://plio.test/friend/k7q") => {
  const state = { appUser: { id: 1, displayName: "Ada", shareLink } };
  const route = await openRoute("ADD_FRIEND", { params: { source: "GEM_CENTER" }, state });
  const field = () => screen.getByPlaceholderText("PLIO_TAG");
  const type = (text: string) => fireEvent.changeText(field(), text);
  return { ...route, field, type };
};

it("adds the owner of a tag and makes way for the conversation", async () => {
  const { actions, field, type, press } = await open();
  type("ab cd");
  expect(field().props.value).toBe("ABCD");
  await press("Submit");
  expect(screen.getByText("Invalid Plio tag. Ask your friend to send their Plio tag to you.")).toBeTruthy();
  expect(variablesOf("AddFriend")).toEqual([]);

  type(" #bgjl 0268 0");
  expect(screen.queryByText(/^Invalid/)).toBeNull();
  await press("Submit");
  expect(variablesOf("AddFriend")).toEqual([{ aboutUserTag: "BGJL0268" }]);
  expect(openRoutes()).toEqual(["CORE"]);
  expect(actions).toMatchObject([{ type: "msgs/openMessaging" }]);
});

it("opens no conversation when the user has closed the screen before a slow answer", async () => {
  const answer = { userUserFriend: { userProfileEditable: { displayName: "Ben" } } };
  server.fields.currentUserAddFriend = () =>
    new Promise((resolve) => setTimeout(() => resolve(answer), 5000));
  const { actions, type, press } = await open();
  type("BGJL0268");
  await press("Submit");
  await act(async () => goBack());
  await pass(5000);
  expect([alerts(), actions]).toEqual([[["SUCCESS", "Added Ben! Play together 🎮"]], []]);
});

it("sends a request to somebody who ended the friendship earlier, and opens no conversation", async () => {
  const ben = { displayName: "Ben" };
  server.fields.currentUserAddFriend = {
    userUserFriend: { status: "REQUEST_INITIATOR", userProfileEditable: ben },
  };
  const { actions, type, press } = await open();
  type("BGJL0268");
  await press("Submit");
  expect([alerts(), actions, openRoutes()]).toEqual([[["SUCCESS", "Friend request sent!"]], [], ["CORE"]]);
});

it("keeps a refused tag in its field, and shows the error until the tag is changed", async () => {
  server.fields.currentUserAddFriend = refuse("USER_ADD_FRIEND_CANNOT_ADD_SELF");
  const { field, type, press } = await open();
  type("BGJL0268");
  await press("Submit");
  const text = "Unable to add yourself as a friend.";
  expect([alerts(), field().props.value]).toEqual([[["ERR", text]], "BGJL0268"]);
  expect(screen.getByText(text)).toBeTruthy();
  type("BGJL026");
  expect(screen.queryByText(text)).toBeNull();
});

it("keeps the field above the keyboard of a small phone", async () => {
  await open();
  const page = screen.UNSAFE_getByType(ScrollView);
  const scrollToEnd = jest.spyOn(page.instance as ScrollView, "scrollToEnd");
  fireEvent(page, "layout", { nativeEvent: { layout: { width: 320, height: 315 } } });
  expect(scrollToEnd).toHaveBeenCalledTimes(1);
});

it("counts one opening and each share, with the same id", async () => {
  const { press } = await open();
  await press("QR Code");
  const [opened, shared, ...more] = variablesOf("TrackLinkShare");
  expect(opened).toEqual({
    linkKey: "k7q",
    source: "GEM_CENTER",
    action: "OPEN",
    openUuid: "showing-1",
  });
  expect([shared, more]).toEqual([{ ...opened, action: "QR_CODE" }, []]);
  expect(variablesOf("UpdateUserFlags")).toEqual([{ userId: 1, patch: { attemptedSendFriendLink: true } }]);
  expect(openRoutes()).toEqual(["CORE", "ADD_FRIEND", "QR_CODE"]);
  expect(screen.getByText("My QR Code")).toBeTruthy();
});

it("offers nothing to share before there is a link", async () => {
  await open("");
  await act(() => pass());
  expect(screen.queryByText("More")).toBeNull();
  expect(variablesOf("TrackLinkShare")).toEqual([]);
});
