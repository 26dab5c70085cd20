import { redact } from "./redact";

describe("a log never carries", () => {
  it.each([
    ["the tokens of an action", { type: "login/setAuthTokens", deviceToken: "d", userToken: "u" }],
    ["a pushed token", { userTokenFromPush: "u", pushToken: "p", pushVoipToken: "v", captchaToken: "c" }],
    ["a typed code", { code: "0417", enteredCode: "0417", verificationCode: "0417" }],
    ["a room's keys", { room: { socketUrl: "wss://r?token=t", iceServers: [{ credential: "c" }] } }],
    [
      "a room's keys in a server answer",
      { query: { currentUserRoomSocketUrl: "u", currentUserRoomIceServers: [] } },
    ],
    ["a cached field with arguments", { 'currentUserRoomSocketUrl({"pRoomId":7})': "wss://r" }],
    [
      "the addresses of peers",
      { data: { description: { sdp: "c=IN IP4 10.0.0.7" }, candidate: "10.0.0.7" } },
    ],
    ["a request header", { headers: { Authorization: "Bearer t" } }],
  ])("%s", (_, secrets) => {
    const text = JSON.stringify(redact(secrets));
    expect(text).not.toMatch(/"[^"]*(token|code|socketUrl|iceServers|sdp|candidate|authorization)[^"]*":/i);
    expect(text).not.toMatch(/0417|10\.0\.0\.7/);
  });

  it("a token inside a longer text", () => {
    const token = "eyJhbGciOiJIUzI1NiJ9.eyJ1c2VyX2lkIjo3fQ.c2lnbmF0dXJl";
    const said = redact([
      `wss://room/?id=1&token=abc-1&appState=active`,
      `sent Bearer abc-1`,
      `got ${token}`,
    ]);
    expect(said).toEqual([
      "wss://room/?id=1&token=[left out]&appState=active",
      "sent Bearer [left out]",
      "got [left out]",
    ]);
    const err = redact(new TypeError("refused ws://room/?token=abc-1"));
    expect(String(err)).toBe("TypeError: refused ws://room/?token=[left out]");
    expect(err.stack).not.toContain("abc-1");
  });
});

it("leaves out the data of pictures", () => {
  expect(redact({ img: "data:image/png;base64,iVBORw0KGgo/+8=" })).toEqual({
    img: "data:image/png;base64,[left out]",
  });
});

it("logs only the length of a push's content", () => {
  const push = { pushId: "1", plio: '[{"payload":{"text":"Hi"}}]', plioCompressed: "eJw", senderId: "7" };
  expect(redact({ notification: push })).toEqual({
    notification: { pushId: "1", plioSize: 27, plioCompressedSize: 3, senderId: "7" },
  });
});

it("keeps everything else, and does not change the original", () => {
  const record = {
    err: { code: 401, err: "[halvo][DEVICE_TOKEN_INVALID]", msg: "Sign in again" },
    hasUserToken: true,
    country: { code: "DE" },
    at: new Date(0),
    list: [1, null, undefined, false, { userToken: "u", id: 3 }],
  };
  expect(redact(record)).toEqual({
    ...record,
    at: "1970-01-01T00:00:00.000Z",
    list: [1, null, undefined, false, { id: 3 }],
  });
  expect(record.list[4]).toEqual({ userToken: "u", id: 3 });
});

it("copes with a record that contains itself", () => {
  const record: Record<string, unknown> = { id: 1 };
  record.self = record;
  expect(JSON.stringify(redact(record))).toBe('{"id":1}');
});
