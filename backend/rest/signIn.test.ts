import { readFileSync } from "node:fs";
import { join } from "node:path";
import { signInPhone, startTestBackend } from "../testing/client";

type Backend = Awaited<ReturnType<typeof startTestBackend>>;

const CURRENT_USER = "query CurrentUser { currentUser { id userPrivateReadonly { email } } }";
const DEVICE_SETTINGS = `query ($userId: Int!, $deviceId: String!) {
  deviceUserInfos(condition: { userId: $userId, deviceId: $deviceId }) { nodes { pushDevicePermission } } }`;

let backend: Backend;
beforeEach(async () => {
  backend = await startTestBackend();
});
afterEach(() => backend.close());

const newestCode = async () => (await backend.control("mailbox")).body[0].code;

it("signs a guest in, and the same guest again on the same phone", async () => {
  const phone = await signInPhone(backend);
  const { data } = await backend.graphql(phone.token, CURRENT_USER);
  expect(data.currentUser).toEqual({ id: phone.userId, userPrivateReadonly: { email: null } });

  const { deviceId, deviceToken } = phone;
  // The app's first query fails without the settings of this device.
  const settings = await backend.graphql(phone.token, DEVICE_SETTINGS, phone);
  expect(settings.data.deviceUserInfos.nodes).toEqual([{ pushDevicePermission: "UNDETERMINED" }]);
  const again = await backend.rest("/public-client/verify-guest-user", {
    token: deviceToken,
    body: { deviceId },
  });
  expect((await backend.graphql(again.body.token, CURRENT_USER)).data).toEqual(data);
});

it("takes country and language of each new account from its phone", async () => {
  const deviceId = "PLIO-ANDROID-shared";
  const region = { deviceCountry: "MX", deviceLanguageCode: "es" };
  const asked = await backend.rest("/public/request-auth-token-with-app-check", {
    body: { deviceId, ...region },
  });
  const call = { token: asked.body.deviceToken as string };
  const guest = await backend.rest("/public-client/verify-guest-user", { ...call, body: { deviceId } });
  const email = "ada@example.org";
  await backend.rest("/public-client/verify-email", { ...call, body: { email, deviceId } });
  const body = { email, deviceId, code: await newestCode() };
  const second = await backend.rest("/public-client/verify-email", { ...call, method: "PUT", body });
  for (const { token } of [guest.body, second.body]) {
    const home = "{ currentUser { userProfileEditable { countryId primaryLanguageId } } }";
    const { data } = await backend.graphql(token, home);
    expect(data.currentUser.userProfileEditable).toEqual({
      countryId: expect.any(Number),
      primaryLanguageId: 17,
    });
  }
});

it("accepts an e-mailed code once, for its own address and phone only", async () => {
  const { deviceId, deviceToken: token } = await signInPhone(backend);
  const path = "/public-client/verify-email";
  const asked = await backend.rest(path, { token, body: { email: "Ada@Example.org", deviceId } });
  expect(asked).toMatchObject({ status: 200, body: {} });

  for (const email of ["ada", "ada@example", "ada@example.org, bob@example.org"])
    expect((await backend.rest(path, { token, body: { email, deviceId } })).body.err.err).toContain(
      "[VERIFY_INVALID_EMAIL]",
    );

  const code = await newestCode();
  expect(code).toMatch(/^\d{4}$/);
  const submit = (changes: object) =>
    backend.rest(path, {
      method: "PUT",
      token,
      body: { email: "ada@example.org", deviceId, code, ...changes },
    });
  const refused = await submit({ email: "bob@example.org" });
  const text = "[halvo][VERIFY_INVALID_CODE]";
  expect(refused).toMatchObject({ status: 400, body: { err: { code: 400, err: text, msg: text } } });
  expect((await submit({ deviceId: "PLIO-ANDROID-other" })).status).toBe(401);

  const accepted = await submit({});
  expect((await backend.graphql(accepted.body.token, CURRENT_USER)).data.currentUser).toMatchObject({
    userPrivateReadonly: { email: "ada@example.org" },
  });
  expect((await submit({})).status).toBe(400);
});

it("stops those who guess codes or ask for too many", async () => {
  const { deviceId, deviceToken: token } = await signInPhone(backend);
  const path = "/public-client/verify-email";
  const body = { email: "ada@example.org", deviceId };
  await backend.rest(path, { token, body });
  const code = await newestCode();
  const wrong = code === "0000" ? "1111" : "0000";
  const type = async (typed: string) =>
    (await backend.rest(path, { method: "PUT", token, body: { ...body, code: typed } })).status;
  for (let tries = 0; tries < 4; tries++) expect(await type(wrong)).toBe(400);
  // From now on only a new code helps, and the answer says so.
  expect([await type(wrong), await type(code)]).toEqual([429, 429]);

  const answers = [];
  for (let tries = 0; tries < 6; tries++) answers.push(await backend.rest(path, { token, body }));
  expect(answers[4]?.status).toBe(200);
  expect(answers[5]?.body.err.err).toContain("[VERIFY_ATTEMPTED_TOO_MANY_TIMES]");
});

it("sends codes to the owner's phone even after strangers have asked for too many", async () => {
  const email = "ada@example.org";
  const owner = await signInPhone(backend, { email });
  const stranger = await signInPhone(backend);
  const ask = async ({ deviceId, deviceToken: token }: typeof owner) =>
    (await backend.rest("/public-client/verify-email", { token, body: { email, deviceId } })).status;
  const answers = [];
  for (let tries = 0; tries < 6; tries++) answers.push(await ask(stranger));
  expect([answers.at(-1), await ask(await signInPhone(backend)), await ask(owner)]).toEqual([429, 429, 200]);

  // For the whole day, since every code can be guessed with some luck.
  const { now } = Date;
  const clock = jest.spyOn(Date, "now");
  let sent = 6;
  for (let hours = 1; hours < 24; hours++) {
    clock.mockImplementation(() => now() + hours * 60 * 60_000);
    const another = await signInPhone(backend);
    while ((await ask(another)) === 200) sent++;
  }
  const ofOwner = await ask(owner);
  clock.mockRestore();
  expect([sent, ofOwner]).toEqual([20, 200]);
});

it("lets one device act for an account: the newest, or the one that is made active again", async () => {
  const first = await signInPhone(backend, { email: "ada@example.org" });
  const second = await signInPhone(backend, { email: "ada@example.org" });
  expect(second.userId).toBe(first.userId);

  const displaced = await backend.graphql(first.token, CURRENT_USER);
  const text = "[halvo][AUTHENTICATE_NOT_ACTIVE_DEVICE]";
  expect(displaced).toMatchObject({ status: 401, body: { err: { code: 401, err: text, msg: text } } });

  const activate = (newDeviceId: string) =>
    backend.rest("/client/update-active-device", { token: first.token, body: { newDeviceId } });
  expect((await activate(second.deviceId)).status).toBe(401);
  expect(await activate(first.deviceId)).toMatchObject({ status: 200, body: {} });
  expect((await backend.graphql(first.token, CURRENT_USER)).status).toBe(200);
  expect((await backend.graphql(second.token, CURRENT_USER)).status).toBe(401);

  const signOut = "mutation currentUserDeviceSignOut { currentUserDeviceSignOut(input: {}) { boolean } }";
  expect((await backend.graphql(first.token, signOut)).data.currentUserDeviceSignOut).toEqual({
    boolean: true,
  });
  for (const { token } of [first, second])
    expect((await backend.graphql(token, CURRENT_USER)).body.err.err).toContain(
      "AUTHENTICATE_NO_ACTIVE_DEVICES",
    );
});

it("links an address to a guest, unless the account has one or somebody else uses it", async () => {
  const guest = await signInPhone(backend);
  await signInPhone(backend, { email: "taken@example.org" });
  const link = (email: string, more: object = {}) =>
    backend.rest("/client/link-email-to-account", {
      token: guest.token,
      body: { email, deviceId: guest.deviceId, deviceToken: guest.deviceToken },
      ...more,
    });
  expect((await link("taken@example.org")).body.err.err).toBe("[halvo][LINKING_EMAIL_EMAIL_ALREADY_USED]");
  const { deviceToken } = await signInPhone(backend);
  const stolen = await link("", {
    body: { email: "new@example.org", deviceId: guest.deviceId, deviceToken },
  });
  expect([stolen.status, await backend.control("mailbox")]).toMatchObject([401, { body: { length: 1 } }]);
  expect((await link("new@example.org")).status).toBe(200);

  const code = await newestCode();
  const body = { email: "new@example.org", deviceId: guest.deviceId, code };
  expect(await link("", { method: "PUT", body })).toMatchObject({ status: 200, body: {} });
  const { data } = await backend.graphql(guest.token, CURRENT_USER);
  expect(data.currentUser.userPrivateReadonly.email).toBe("new@example.org");
  expect((await link("other@example.org")).body.err.err).toBe("[halvo][LINKING_EMAIL_EMAIL_ALREADY_LINKED]");
});

it("refuses forged tokens, and those for another use", async () => {
  const phone = await signInPhone(backend);
  const [head, claims] = phone.token.split(".");
  const forged = `${head}.${claims}.${Buffer.alloc(32).toString("base64url")}`;
  for (const token of ["", "nonsense", forged, phone.deviceToken])
    expect((await backend.graphql(token, CURRENT_USER)).status).toBe(401);
  const asDevice = await backend.rest("/public-client/verify-guest-user", {
    token: phone.token,
    body: { deviceId: phone.deviceId },
  });
  expect(asDevice.body.err.err).toBe("[halvo][DEVICE_TOKEN_INVALID]");
});

it("saves a new account before it answers the phone, and nothing at a heartbeat", async () => {
  const file = join(backend.dataFolder, "state-0.json");
  const { token, userId } = await signInPhone(backend);
  const saved = readFileSync(file, "utf8");
  expect(JSON.parse(saved).state.users).toContainEqual(expect.objectContaining({ id: userId }));

  const fields = `pUserId: ${userId}, pAppState: "active", pClientVersion: "1.0.0", pAppRoute: "CORE",
    pInnerRoute: "GAMES_TAB", pClientOccurredAt: "2030-01-01T00:00:00Z", pNativeSessionId: "n", pJsSessionId: "j"`;
  const beat = `mutation { currentUserPollServer(input: {${fields}}) { clientMutationId } }`;
  expect((await backend.graphql(token, beat)).error).toBeUndefined();
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(readFileSync(file, "utf8")).toBe(saved);
});

it("remembers accounts across a restart", async () => {
  const phone = await signInPhone(backend, { email: "ada@example.org" });
  await backend.stop();
  const restarted = await startTestBackend({ dataFolder: backend.dataFolder });
  const { data } = await restarted.graphql(phone.token, CURRENT_USER);
  await restarted.stop();
  expect(data.currentUser.id).toBe(phone.userId);
});
