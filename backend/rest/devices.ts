/** Device tokens, which phones ask for at their first start, before anybody signs in. */
import { firstValues } from "../state/firstValues";
import type { Device } from "../state/model";
import type { Attempts } from "../server/attempts";
import { Refusal } from "../server/refusal";
import { readOptionalText, readText, type Call, type Handler } from "./call";

const MINUTE = 60_000;
const DEVICE_ID = /^PLIO-(ANDROID|IOS)-[\w.:-]{1,100}$/;

export const readDeviceId = (body: Call["body"], name = "deviceId"): string => {
  const deviceId = readText(body, name);
  if (!DEVICE_ID.test(deviceId))
    throw new Refusal("INVALID_REQUEST", { text: `"${name}" is not the id of a device` });
  return deviceId;
};

export const tokenInvalid = () => new Refusal("DEVICE_TOKEN_INVALID", { status: 401 });

/** The device that a token was made for, as long as the backend knows it. */
export const readDeviceToken = async ({ store, tokens }: Call["parts"], token: string): Promise<Device> => {
  const claims = token ? await tokens.read("device", token) : null;
  const device = store.state.devices.find(({ deviceId }) => deviceId === claims?.device_id);
  if (!device) throw tokenInvalid();
  return device;
};

/** The device that calls. Its token and the body must name the same one. */
export const authenticateDevice = async ({ parts, body, token }: Call): Promise<Device> => {
  const device = await readDeviceToken(parts, token);
  if (device.deviceId !== readDeviceId(body)) throw tokenInvalid();
  return device;
};

const rememberDevice = ({ parts: { store }, body }: Call): Device => {
  const deviceId = readDeviceId(body);
  const told = {
    pushToken: readOptionalText(body, "pushToken"),
    country: readOptionalText(body, "deviceCountry"),
    languageCode: readOptionalText(body, "deviceLanguageCode"),
  };
  const known = store.state.devices.find((device) => device.deviceId === deviceId);
  const device = known ?? { ...firstValues.devices(), deviceId, ...told };
  if (known) Object.assign(known, told);
  else store.state.devices.push(device);
  store.changed();
  return device;
};

const createDeviceToken = async (call: Call) => {
  const { deviceId, pushToken } = rememberDevice(call);
  return { deviceToken: await call.parts.tokens.sign("device", { device_id: deviceId }), pushToken };
};

const pushDeviceToken = async (call: Call) => {
  const { deviceToken, pushToken } = await createDeviceToken(call);
  if (!pushToken) return;
  // The push must not overtake the answer that tells the phone to wait for it.
  setTimeout(() => {
    const payload = { deviceToken, userToken: null, webTransitionSuccess: false };
    call.parts.pushes.toPhone(pushToken, [{ pushActionName: "PUSH_AUTH_TOKEN", payload }]);
  }, 500);
};

export const createDeviceHandlers = (attempts: Attempts): Record<string, Handler> => {
  const mayAsk = attempts.limit({ limit: 60, window: 15 * MINUTE });

  const limited =
    (handler: Handler): Handler =>
    (call) => {
      if (!mayAsk(readDeviceId(call.body)))
        throw new Refusal("VERIFY_ATTEMPTED_TOO_MANY_TIMES", { status: 429 });
      return handler(call);
    };
  const answerOrPush = limited(async (call) => {
    if (call.parts.controls.settings.isDeviceTokenPushed) return pushDeviceToken(call);
    return { deviceToken: (await createDeviceToken(call)).deviceToken };
  });

  return {
    "POST /public/request-auth-token-with-app-check": answerOrPush,
    "POST /public/request-auth-token-with-captcha": answerOrPush,
    // Older callers look for their tokens in pushes only.
    "POST /public/request-auth-token": limited(pushDeviceToken),
    "GET /public-client/device-info": async ({ parts, token }) => {
      const { deviceId } = await readDeviceToken(parts, token);
      const guest = parts.store.state.users.find((user) => user.guestOfDeviceId === deviceId);
      return { displayName: guest?.displayName ?? null };
    },
  };
};
