/*
 * Tests pushes from end to end: phones sign in, open real sockets to the backend and trigger
 * pushes through its control, GraphQL and REST interfaces. A phone can listen on the service
 * socket with its user token, or on the push service with its registration token. The helpers
 * start listening before a push is triggered, since a socket does not repeat messages that nobody
 * heard. The tests then compare what arrives on each way, who gets nothing, and which connections
 * are refused or dropped.
 */
import { isDeepStrictEqual } from "node:util";
import type WebSocket from "ws";
import { backend, signIn, type Phone } from "../testing/people";

const opened = (socket: WebSocket) => new Promise((resolve) => socket.once("open", resolve));
/**
 * Resolves with the HTTP status of a refused handshake. If the socket opens after all, the promise
 * stays pending and the test runs into its timeout.
 */
const refused = (socket: WebSocket) =>
  new Promise((resolve) => {
    // Node throws an error event that has no listener, which would break the test before the
    // status is compared.
    socket.on("error", () => {});
    socket.once("unexpected-response", (_request, { statusCode }) => resolve(statusCode));
  });
/**
 * Skips messages without a pushId. Call it before the push is triggered, or the message may pass
 * unheard.
 */
const nextPush = (socket: WebSocket) =>
  new Promise<any>((resolve) =>
    socket.on("message", (text) => {
      const message = JSON.parse(String(text));
      if (message.pushId) resolve(message);
    }),
  );

/** Tells the backend the phone's registration token for this user, and returns it. */
const register = async ({ token, userId, deviceId }: Phone) => {
  // Derived from the user, so two users who sign in on the same device register different tokens.
  const pushToken = `registration-token-${userId}`;
  await backend.graphql(
    token,
    `mutation updatePushTokens { updateDeviceUserInfoByUserIdAndDeviceId(input: {userId: ${userId},
      deviceId: "${deviceId}", patch: {pushToken: "${pushToken}", pushProvider: FCM}}) { clientMutationId } }`,
  );
  return pushToken;
};

/** Collects all pushes of the push service from now on, with the names of their actions. */
const listen = async (pushToken: string) => {
  // The returned list keeps growing while the socket is open, so a test can look at it again
  // later.
  const socket = backend.socket("socket", `/push?token=${pushToken}`);
  const pushes: { names: string[]; [field: string]: unknown }[] = [];
  socket.on("message", (text) => {
    // The actions are a JSON text within the JSON message, and so need parsing a second time.
    const { plio, ...push } = JSON.parse(String(text));
    const actions = JSON.parse(plio);
    pushes.push({ ...push, actions, names: actions.map((action: any) => action.pushActionName) });
  });
  await opened(socket);
  return pushes;
};

/**
 * Looks every 20 ms and has no limit of its own; if the condition stays false, the test's timeout
 * ends it.
 */
const until = async (isTrue: () => boolean) => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 20));
};

const push = ({ userId }: Phone, extras = {}) =>
  backend.control("push", { body: { userId, actions: ALERT, ...extras } });

const ALERT = [{ pushActionName: "PUSH_CREATE_ALERT", payload: { body: "Hello" } }];

it("sends the same push both ways, so that the phone runs it once", async () => {
  const phone = await signIn();
  const pushToken = await register(phone);
  const service = backend.socket("socket", `/?token=${phone.token}`);
  const platform = backend.socket("socket", `/push?token=${pushToken}`);
  await Promise.all([opened(service), opened(platform)]);

  // Both waits begin before the push is sent, and each way has to deliver its own copy.
  const pushes = Promise.all([nextPush(service), nextPush(platform)]);
  const extras = { avatarUrl: "http://assets/avatar/1.jpg", threadKey: "PUSH_NEW_GROUP_MSG:groupId=7" };
  await push(phone, extras);
  const [first, second] = await pushes;
  for (const socket of [service, platform]) socket.terminate();
  expect(first).toMatchObject({ type: "PUSH", pushId: second.pushId });
  expect(JSON.parse(first.plio)).toEqual(ALERT);
  // The exact comparison shows that the push service gets the extras but not the type field, which
  // belongs to the service socket.
  expect(second).toEqual({ pushId: first.pushId, plio: first.plio, ...extras });
});

it("sends nobody the pushes of the phone's previous user", async () => {
  const ada = await signIn({ email: "ada@example.org" });
  const pushToken = await register(ada);
  const all = await listen(pushToken);
  // Counts just the test's own alert, so that other pushes to the same token do not disturb the
  // result.
  const countPushes = () => all.filter(({ actions }) => isDeepStrictEqual(actions, ALERT)).length;
  await push(ada);
  await until(() => countPushes() === 1);

  // Ada's sign-out never reached the backend.
  const ben = await signIn({ email: "ben@example.org", deviceId: ada.deviceId });
  // Ben now uses Ada's device, so her push must not arrive there. After his own sign-out the same
  // holds for his.
  await push(ada);
  await backend.graphql(ben.token, "mutation { currentUserDeviceSignOut(input: {}) { boolean } }");
  await push(ben);
  // That nothing comes can only be seen by waiting a little; the count must still be 1 from Ada's
  // first push.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(countPushes()).toBe(1);
});

it("announces a friend request with a picture, unless that is switched off, and tells when friends come online", async () => {
  const [ada, ben, cleo] = [await signIn(), await signIn(), await signIn()];
  const heard = await listen(await register(ada));
  const ask = ({ token }: Phone) =>
    backend.graphql(
      token,
      `mutation { currentUserCreateFriendRequest(input: {pAboutUserId: ${ada.userId}, pRequestSource: "REQUEST_DURING_ROOM"}) {
        clientMutationId } }`,
    );
  const hear = async ({ userId }: Phone, status: string) => {
    // A friend's push carries both a friendship status and an online status, and either may be the
    // one waited for.
    const isIt = (push: any) =>
      push.actions.some(
        ({ payload }: any) =>
          payload.userId === userId && [payload.friendshipStatus, payload.userStatus].includes(status),
      );
    await until(() => heard.some(isIt));
    return heard.find(isIt)!;
  };

  await ask(ben);
  const request = await hear(ben, "REQUEST_RECEIVER");
  expect(request.names).toEqual([
    "PUSH_CREATE_ALERT",
    "PUSH_CREATE_LOCAL_NOTIFICATION",
    "PUSH_FRIEND_UPDATED",
  ]);
  // The id is compared as text, because the extras of a push are all strings.
  expect(request).toMatchObject({
    senderId: String(ben.userId),
    avatarUrl: expect.stringMatching(/^http.*\/avatar\//),
  });

  await backend.graphql(
    ada.token,
    `mutation { updateDeviceUserInfoByUserIdAndDeviceId(input: {userId: ${ada.userId},
      deviceId: "${ada.deviceId}", patch: {notificationNewFriend: false}}) { clientMutationId } }`,
  );
  await ask(cleo);
  // With the setting off, announce sends the bare actions: the phone's friend list is updated
  // without an alert or a notification.
  expect((await hear(cleo, "REQUEST_RECEIVER")).names).toEqual(["PUSH_FRIEND_UPDATED"]);

  await backend.graphql(
    ada.token,
    `mutation { currentUserAcceptFriendRequest(input: {pAboutUserId: ${ben.userId}}) { clientMutationId } }`,
  );
  // The backend looks once a second who is online, and must have seen that Ben was not.
  await new Promise((resolve) => setTimeout(resolve, 1200));
  // An open service socket is enough to make Ben LOBBY, which Ada hears about now that they are
  // friends.
  const socket = backend.socket("socket", `/?token=${ben.token}`);
  await opened(socket);
  expect((await hear(ben, "LOBBY")).names).toContain("PUSH_FRIEND_UPDATED");
  socket.terminate();
});

it("disconnects a phone that reads nothing, and no other", async () => {
  // The clock and intervals are faked, while setTimeout stays real for the short waits below. Six
  // rounds of 5 s let 30 s pass in about 300 ms.
  jest.useFakeTimers({ doNotFake: ["nextTick", "setImmediate", "setTimeout", "queueMicrotask"] });
  const [quiet, awake] = ["quiet", "awake"].map((name) =>
    backend.socket("socket", `/push?token=registration-token-${name}`),
  ) as [WebSocket, WebSocket];
  await Promise.all([opened(quiet), opened(awake)]);
  // A paused socket reads nothing, so it does not answer pings either, whereas the other one
  // answers them by itself.
  quiet.pause();
  for (let waited = 0; waited < 30; waited += 5) {
    jest.advanceTimersByTime(5000);
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
  // The listener is attached before reading resumes, because the paused socket notices its end
  // only once it reads on.
  const isClosed = new Promise((resolve) => quiet.once("close", resolve));
  quiet.resume();
  await isClosed;
  expect(awake.readyState).toBe(awake.OPEN);
  awake.terminate();
});

it("brings the device token by push when told to", async () => {
  await backend.control("settings", { body: { isDeviceTokenPushed: true } });
  const pushToken = "registration-token-2";
  const platform = backend.socket("socket", `/push?token=${pushToken}`);
  await opened(platform);
  const push = nextPush(platform);
  const deviceId = "PLIO-IOS-pushed";
  const asked = await backend.rest("/public/request-auth-token-with-app-check", {
    body: { deviceId, pushToken },
  });
  // The answer itself holds no token, so the phone depends on the push.
  expect(asked.body).toEqual({});
  const [{ pushActionName, payload }] = JSON.parse((await push).plio);
  platform.terminate();
  expect(pushActionName).toBe("PUSH_AUTH_TOKEN");
  // The pushed token has to work for the same device id that asked for it.
  const guest = { token: payload.deviceToken, body: { deviceId } };
  expect((await backend.rest("/public-client/verify-guest-user", guest)).status).toBe(200);
});

it("opens the service socket to the active device of a signed-in user only", async () => {
  const first = await signIn({ email: "ada@example.org" });
  // The second sign-in to the same account takes over as the active device, which is why the first
  // phone's token is refused below.
  const second = await signIn({ email: "ada@example.org" });
  expect(await refused(backend.socket("socket", "/?token=nonsense"))).toBe(401);
  expect(await refused(backend.socket("socket", `/?token=${first.token}`))).toBe(401);
  // Sent with the token that is accepted further down, so the 403 is due to the origin alone.
  const origin = { origin: "http://evil.example" };
  expect(await refused(backend.socket("socket", `/?token=${second.token}`, origin))).toBe(403);
  const socket = backend.socket("socket", `/?token=${second.token}`);
  await opened(socket);
  socket.terminate();
});
