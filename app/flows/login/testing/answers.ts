/** For tests: the answers of a fake server. */
export const userToken = `user.${btoa(JSON.stringify({ user_id: 7 }))}.secret`;

/** An error as the REST API throws it. */
export const refusal = (text: string, code = 400) => ({
  msg: "Response was not 200",
  err: { err: { code, err: text, msg: text } },
});

export type SentCall = { path: string; token: string | null; method: string; body: Record<string, unknown> };
/** By method and path. A function may throw to make its request fail. A missing one acts like a lost connection. */
export type Answers = Record<string, (call: SentCall) => unknown>;

export const DEVICE_TOKEN = "POST /public/request-auth-token-with-app-check";
export const SEND_CODE = "POST /public-client/verify-email";
export const CHECK_CODE = "PUT /public-client/verify-email";
export const GUEST = "POST /public-client/verify-guest-user";

/** The right code is 1234. */
export const makeAnswers = (): Answers => {
  const checkCode: Answers[string] = ({ body }) => {
    if (body.code !== "1234") throw refusal("[halvo][VERIFY_INVALID_CODE]");
    return { token: userToken };
  };
  return {
    [DEVICE_TOKEN]: () => ({ deviceToken: "device-secret" }),
    [SEND_CODE]: () => ({}),
    [CHECK_CODE]: checkCode,
    [GUEST]: () => ({ token: userToken }),
    "POST /client/update-active-device": () => ({}),
    "POST /client/link-email-to-account": () => ({}),
    "PUT /client/link-email-to-account": checkCode,
  };
};
