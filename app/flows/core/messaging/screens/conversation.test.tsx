/*
 * Runs the conversation against a fake server, and checks what becomes of a text on its way out
 * and what the screen shows when friends and groups change. A test prepares the server, opens the
 * conversation, acts as the user with `write` and `press`, and lets messages arrive with
 * `receive`. Replacing `server.answer` delays, fails or loses an answer, while `server.fields`
 * holds the data behind normal answers. Data that the first load should see has to be set before
 * `open`.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { FriendDocument } from "@/graphql/documents.generated";
import { alerts, openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";
import { OrderedSet } from "@/utils/OrderedSet";
import {
  BEN,
  getDraftField,
  GROUP,
  ME,
  makeMsg,
  open,
  signedIn,
  startFakeServer,
  receive,
  write,
} from "./testing/conversation";

/** Holds the server's answer back until the returned function is called. */
const answerLate = (server: ReturnType<typeof startFakeServer>) => {
  // A null result without errors is enough for the message to count as sent.
  const data = { currentUserSendFriendMsg: null };
  // Does nothing until a request has come in and put its own `resolve` here, so the returned
  // function must be called after the press.
  let answer = (_response: Response) => {};
  server.answer = () => new Promise((resolve) => (answer = resolve));
  return async () => {
    answer(Response.json({ data }));
    await pass();
  };
};

describe("a typed text", () => {
  it("stays while another message is under way, and goes out once", async () => {
    const server = startFakeServer(GROUP);
    const { press } = await open(GROUP);
    const answer = answerLate(server);
    await write("one");
    await press("Send");
    await write("two");
    await press("Send");
    // The second press neither empties the field nor makes a request, since the first message is
    // still waiting for its answer.
    expect([getDraftField().props.value, server.sent()]).toEqual(["two", 1]);
    await answer();
  });

  it("comes back when there is no connection, before what has been typed since", async () => {
    const server = startFakeServer(GROUP);
    const { press } = await open(GROUP);
    let fail = () => {};
    // The request hangs until `fail` is called, which leaves time to type "two" in between.
    server.answer = () => new Promise((_, reject) => (fail = () => reject(new TypeError("no line"))));
    await write("one");
    await press("Send");
    await write("two");
    fail();
    await pass();
    expect(getDraftField().props.value).toBe("one\ntwo");
    expect(alerts()).toEqual([["ERR", "Your message couldn't be sent. Please retry."]]);
  });

  it("comes back only once after several failed tries", async () => {
    const server = startFakeServer(GROUP);
    const { press } = await open(GROUP);
    server.answer = () => Promise.reject(new TypeError("no line"));
    await write("one");
    // Each press takes the returned text out of the field and sends it again. If a failure added
    // to what was kept, the field would show "one" several times.
    for (let tries = 0; tries < 3; tries++) await press("Send");
    expect(getDraftField().props.value).toBe("one");
    const answer = answerLate(server);
    await press("Send");
    // Empty at once, while the answer is still held back, and still empty after it has come.
    expect(getDraftField().props.value).toBe("");
    await answer();
    expect(getDraftField().props.value).toBe("");
  });

  it("comes back from somebody who is no friend any more, with the reason", async () => {
    const server = startFakeServer(GROUP);
    // The code in the second brackets decides the reason in the alert. Other failures in these
    // tests lead to the general request to retry.
    server.fields.currentUserSendFriendMsg = () => {
      throw new Error("[halvo][USER_SEND_FRIEND_MSG_NOT_ACTIVE_FRIEND]");
    };
    const { press } = await open(GROUP);
    await write("one");
    await press("Send");
    expect([getDraftField().props.value, alerts()]).toEqual([
      "one",
      [["ERR", "Your message couldn't be sent. You can only write to friends."]],
    ]);
  });

  it("that is too long after it came back cannot be sent until it is shorter", async () => {
    const server = startFakeServer(GROUP);
    const { press } = await open(GROUP);
    let fail = () => {};
    server.answer = () => new Promise((_, reject) => (fail = () => reject(new TypeError("no line"))));
    // 600 characters, a line break and 60 more make 661, which is over the limit of 640.
    await write("a".repeat(600));
    await press("Send");
    await write("b".repeat(60));
    fail();
    await pass();
    expect(screen.getByText("661/640")).toBeTruthy();
    expect(screen.getByRole("button", { name: "Send" })).toBeDisabled();
    // `write` replaces the whole content, including the part that came back. Exactly 640 is
    // allowed, and the counter disappears.
    await write("b".repeat(640));
    expect(screen.queryByText(/\/640/)).toBeNull();
    expect(screen.getByRole("button", { name: "Send" })).toBeEnabled();
  });

  it("does not come back when only the answer was lost, and the message arrives by itself", async () => {
    const server = startFakeServer(GROUP);
    const { press } = await open(GROUP);
    server.answer = () => Promise.reject(new TypeError("no line"));
    await write("one");
    await press("Send");
    // The same words from Ben prove nothing about the user's own message, so the text stays in the
    // field. Only the copy from ME removes it.
    await receive(makeMsg(2, BEN, "one"));
    expect(getDraftField().props.value).toBe("one");
    await receive(makeMsg(3, ME, "one"));
    expect(getDraftField().props.value).toBe("");
  });

  it("comes back also when an older message has the same text, and the messages were still loading", async () => {
    const server = startFakeServer(GROUP);
    const said = { nodes: [makeMsg(1, ME, "ok")], pageInfo: { hasNextPage: false } };
    let load = () => {};
    const loaded = new Promise<void>((resolve) => (load = resolve));
    Object.assign(server.fields.groupById as object, {
      // The request for a single message is answered at once, while the longer list waits for
      // `load`. The old "ok" therefore reaches the screen only after the new one has failed, and
      // must not be taken for it.
      groupMsgs: ({ first }: { first: number }) => (first === 1 ? said : loaded.then(() => said)),
    });
    const { press } = await open(GROUP);
    server.answer = () => Promise.reject(new TypeError("no line"));
    await write("ok");
    await press("Send");
    load();
    await pass();
    expect(screen.getByText("ok")).toBeTruthy();
    expect(getDraftField().props.value).toBe("ok");
  });

  it("shows no error when the message has already arrived", async () => {
    const server = startFakeServer(GROUP);
    const { press } = await open(GROUP);
    let loseAnswer = () => {};
    server.answer = () => new Promise((_, reject) => (loseAnswer = () => reject(new TypeError("no line"))));
    await write("one");
    await press("Send");
    // The user's own message arrives before its request fails, so the failure has nothing left to
    // report.
    await receive(makeMsg(2, ME, "one"));
    loseAnswer();
    await pass();
    expect([alerts(), getDraftField().props.value]).toEqual([[], ""]);
  });

  it("that is sent by two quick taps opens no stickers", async () => {
    startFakeServer(GROUP);
    const { press } = await open(GROUP);
    // Taps without waiting, unlike `press`, so that both taps fall within the time of a double
    // tap.
    const tap = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
    const areStickersOpen = () => screen.queryByRole("button", { name: "Stickers", expanded: true }) !== null;
    await write("one");
    tap("Send");
    tap("Stickers");
    await pass();
    expect(areStickersOpen()).toBe(false);
    // Enough time has passed since sending, so the same button now works.
    await press("Stickers");
    expect(areStickersOpen()).toBe(true);
  });

  it("opens the conversation that it has begun, though the answer was lost", async () => {
    const server = startFakeServer(null);
    const { press, actions } = await open(null);
    // The normal handler is kept, so the test can let the server accept the message and still lose
    // the answer.
    const receive = server.fields.currentUserSendFriendMsg as (input: object) => unknown;
    server.answer = () => {
      // Only this one request fails. Those that follow get normal answers, which is how the app
      // can find the new group.
      server.answer = null;
      receive({ input: { pFreeFormMsg: "one" } });
      return Promise.reject(new TypeError("no line"));
    };
    await write("one");
    await press("Send");
    await pass();
    expect(actions).toContainEqual({ type: "friends/selectMsgsGroup", friendId: BEN, groupId: GROUP });
  });

  it("stays in the field when the first message turns the new chat into a conversation", async () => {
    startFakeServer(null);
    const { press, change } = await open(null);
    await write("one");
    await press("Send");
    await write("two");
    // Does in one step what the first message brings about: the group is selected and the chosen
    // friend is cleared. This counts as the same conversation, so the draft stays.
    await change({ msgs: { selectedGroupId: GROUP, _newGroupFriendIds: OrderedSet() } });
    await pass();
    expect(getDraftField().props.value).toBe("two");
    expect(screen.getByText("one")).toBeTruthy();
    // Another group is another conversation, and its field starts empty.
    await change({ msgs: { selectedGroupId: 71 } });
    expect(getDraftField().props.value).toBe("");
  });
});

it("a conversation whose friend has deleted their account stays, and does not look like a group", async () => {
  const { fields } = startFakeServer(GROUP);
  // Ben is missing from both lists of friends, and the group has no name of its own to fall back
  // on.
  fields.userUserFriends = fields.currentUserFriends = { nodes: [] };
  Object.assign(fields.groupById as object, { name: null });
  await open(GROUP);
  // The old message is still there, and the title is not the one for a group without a name.
  expect([screen.queryByText("hello"), screen.queryByText("Unnamed group")]).toEqual([
    expect.anything(),
    null,
  ]);
});

it("a user who was removed from a group can read, but write only after they were added again", async () => {
  startFakeServer(GROUP);
  await open(GROUP);
  // A system message has no author. It names who acted, here Ben, and whom it concerns, here the
  // user.
  const news = { ...makeMsg(2, BEN, ""), userId: null, systemInitiatorUserId: BEN, systemAboutUserIds: [ME] };
  await receive({ ...news, type: "SYSTEM_ADDED_USERS", groupMsgOrder: 1 });
  const hint = "Send a message! 👋";
  // Fails by itself if the hint is missing, so it needs no `expect`.
  screen.getByText(hint);
  await receive({ ...news, type: "SYSTEM_LEFT_GROUP" });
  expect(screen.queryByText(hint)).toBeNull();
  const removed = "You are no longer a part of this group";
  expect([screen.queryByPlaceholderText("Aa"), screen.queryByText(removed) !== null]).toEqual([null, true]);
  // The later message about the same user decides, so the field is back and the notice is gone.
  await receive({ ...news, type: "SYSTEM_ADDED_USERS", groupMsgOrder: 3 });
  expect([getDraftField() !== null, screen.queryByText(removed)]).toEqual([true, null]);
});

it("a user who was removed before the conversation opens gets an alert", async () => {
  // Without a group from the server there is nothing to open, so an alert tells the reason and no
  // field is shown.
  startFakeServer(GROUP).fields.groupById = null;
  await open(GROUP);
  await pass();
  expect(alerts()).toEqual([["ERR", "You are no longer a part of this group"]]);
  expect(screen.queryByPlaceholderText("Aa")).toBeNull();
});

it("the members are fetched again when somebody leaves, but not when the user was removed", async () => {
  const server = startFakeServer(GROUP);
  await open(GROUP);
  // Counted after opening, so that only requests caused by the messages below make a difference.
  const before = server.calls("Groupmates");
  const news = {
    ...makeMsg(2, BEN, ""),
    type: "SYSTEM_LEFT_GROUP",
    userId: null,
    systemInitiatorUserId: BEN,
  };
  // The user is the one who left, so the members are not asked for again.
  await receive({ ...news, systemAboutUserIds: [ME] });
  expect(server.calls("Groupmates")).toBe(before);
  // Without the user named as the one concerned, the same kind of message leads to exactly one
  // more request.
  await receive({ ...news, groupMsgOrder: 3 });
  expect(server.calls("Groupmates")).toBe(before + 1);
});

it("a greeting after a friend request closes its screen at once, and is kept in the conversation if it fails", async () => {
  const server = startFakeServer(null);
  const { userUserFriends } = server.fields;
  // Ben is not yet a friend when the query fills the cache, but he is one for every request after
  // it. The screen thus opens with the knowledge from before the friendship.
  server.fields.userUserFriends = { nodes: [] };
  await client.query({ query: FriendDocument, variables: { id: BEN } });
  server.fields.userUserFriends = userUserFriends;
  const greeting = await openRoute("FRIEND_REQUEST", { params: { userId: BEN }, state: signedIn });
  expect(screen.getByText("Ben")).toBeTruthy();
  let refuse = () => {};
  server.answer = () =>
    new Promise((resolve) => {
      // An answer with an error code that has no reason of its own, so the general alert is
      // expected.
      refuse = () => resolve(Response.json({ errors: [{ message: "[halvo][SOMETHING_ELSE]" }] }));
    });
  await write("hello");
  await greeting.press("Send");
  // The screen is already closed although the answer is still held back.
  expect(openRoutes()).toEqual(["CORE"]);
  server.answer = null;
  refuse();
  await pass();
  expect(alerts()).toEqual([["ERR", "Your message couldn't be sent. Please retry."]]);
  // The text has to outlive the screen that it was written on, so everything is unmounted before
  // the conversation opens.
  screen.unmount();
  await open(null);
  expect(getDraftField().props.value).toBe("hello");
});

// The user counts as the creator as ADMIN, and Ben because he joined at the very moment the group
// was made. In the last row neither is true: Ben joined a day later and the user is a MEMBER, so
// only the date is given.
it.each([
  ["the user", "ADMIN", "2026-01-02T00:00:00Z", "You created the group."],
  ["Ben", "MEMBER", "2026-01-01T00:00:00Z", "Ben created the group."],
  ["somebody who has left", "MEMBER", "2026-01-02T00:00:00Z", "This group was created on Jan 1, 2026"],
])("the first line of a group made by %s is right", async (_, ownStatus, benJoinedAt, line) => {
  const server = startFakeServer(null);
  const member = { groupId: GROUP, status: "MEMBER" };
  // No messages and no further page mean that the beginning of the conversation is reached, where
  // this first line stands.
  Object.assign(server.fields, {
    groupById: {
      id: GROUP,
      type: "USER_CREATED",
      createdAt: "2026-01-01T00:00:00Z",
      groupMsgs: { nodes: [], pageInfo: { hasNextPage: false } },
    },
    userUserFriends: { nodes: [] },
    currentUserGroupmatesByGroupId: {
      nodes: [
        {
          ...member,
          userId: BEN,
          createdAt: benJoinedAt,
          userProfileEditable: { userId: BEN, displayName: "Ben" },
        },
      ],
    },
    groupUserByGroupIdAndUserId: { groupId: GROUP, userId: ME, status: ownStatus },
  });
  await open(GROUP);
  expect(screen.getByText(line)).toBeTruthy();
});
