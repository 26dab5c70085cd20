import type WebSocket from "ws";
import { signInPhone, startTestBackend } from "../testing/client";

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeEach(async () => {
  backend = await startTestBackend();
});
afterEach(() => backend.close());

const opened = (socket: WebSocket) => new Promise((resolve) => socket.once("open", resolve));
const refused = (socket: WebSocket) =>
  new Promise((resolve) => {
    socket.on("error", () => {});
    socket.once("unexpected-response", (_request, { statusCode }) => resolve(statusCode));
  });
const nextPush = (socket: WebSocket) =>
  new Promise<any>((resolve) =>
    socket.on("message", (text) => {
      const message = JSON.parse(String(text));
      if (message.pushId) resolve(message);
    }),
  );

const ALERT = [{ pushActionName: "PUSH_CREATE_ALERT", payload: { body: "Hello" } }];

it("sends one push on both roads, so that the phone runs it once", async () => {
  const { token, userId, deviceId } = await signInPhone(backend);
  const pushToken = "registration-token-1";
  await backend.graphql(
    token,
    `mutation updatePushTokens { updateDeviceUserInfoByUserIdAndDeviceId(input: {userId: ${userId},
      deviceId: "${deviceId}", patch: {pushToken: "${pushToken}", pushProvider: FCM}}) { clientMutationId } }`,
  );
  const service = backend.socket("socket", `/?token=${token}`);
  const platform = backend.socket("socket", `/push?token=${pushToken}`);
  await Promise.all([opened(service), opened(platform)]);

  const pushes = Promise.all([nextPush(service), nextPush(platform)]);
  await backend.control("push", { body: { userId, actions: ALERT } });
  const [first, second] = await pushes;
  for (const socket of [service, platform]) socket.terminate();
  expect(first).toMatchObject({ type: "PUSH", pushId: second.pushId });
  expect(JSON.parse(first.plio)).toEqual(ALERT);
  expect(second).toEqual({ pushId: first.pushId, plio: first.plio });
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
  expect(asked.body).toEqual({});
  const [{ pushActionName, payload }] = JSON.parse((await push).plio);
  platform.terminate();
  expect(pushActionName).toBe("PUSH_AUTH_TOKEN");
  const guest = { token: payload.deviceToken, body: { deviceId } };
  expect((await backend.rest("/public-client/verify-guest-user", guest)).status).toBe(200);
});

it("opens the service socket to the active device of a signed-in user only", async () => {
  const first = await signInPhone(backend, { email: "ada@example.org" });
  const second = await signInPhone(backend, { email: "ada@example.org" });
  expect(await refused(backend.socket("socket", "/?token=nonsense"))).toBe(401);
  expect(await refused(backend.socket("socket", `/?token=${first.token}`))).toBe(401);
  const origin = { origin: "http://evil.example" };
  expect(await refused(backend.socket("socket", `/?token=${second.token}`, origin))).toBe(403);
  const socket = backend.socket("socket", `/?token=${second.token}`);
  await opened(socket);
  socket.terminate();
});
