/** Accounts, and the devices on which they are signed in. An account has one active device at a time. */
import { randomUUID } from "node:crypto";
import { firstValues } from "../state/firstValues";
import type { DeviceUserInfo, User } from "../state/model";
import type { Parts } from "../parts";
import { Refusal } from "../server/refusal";
import { makeUser } from "./makeUser";

type Accounts = Pick<Parts, "store" | "tokens">;

export const createUser = (
  { store }: Pick<Parts, "store">,
  given: Partial<User> & Pick<User, "useNewOnboarding">,
): User => {
  const user = makeUser({ id: store.newId(), ...given });
  store.state.users.push(user);
  return user;
};

export const findDeviceUserInfo = (
  { store }: Pick<Parts, "store">,
  userId: number,
  deviceId: string | null,
) => store.state.deviceUserInfos.find((info) => info.userId === userId && info.deviceId === deviceId);

const createDeviceUserInfo = ({ store }: Accounts, userId: number, deviceId: string): DeviceUserInfo => {
  const info: DeviceUserInfo = { ...firstValues.deviceUserInfos(), id: store.newId(), userId, deviceId };
  store.state.deviceUserInfos.push(info);
  return info;
};

const noPushTokens = { pushToken: null, pushVoipToken: null };

/**
 * Makes the device the account's active one and returns its user token. Earlier users of the device get no more pushes
 * there, even if their sign-out never reached the backend.
 */
export const signInDevice = async (accounts: Accounts, user: User, deviceId: string): Promise<string> => {
  const info =
    findDeviceUserInfo(accounts, user.id, deviceId) ?? createDeviceUserInfo(accounts, user.id, deviceId);
  for (const other of accounts.store.state.deviceUserInfos)
    if (other !== info && other.deviceId === deviceId) Object.assign(other, noPushTokens);
  info.session ??= randomUUID();
  user.activeDeviceId = deviceId;
  // Saved at once: the phone relies on the account from now on, even if the backend stops.
  accounts.store.save();
  return accounts.tokens.sign("user", { user_id: user.id, device_id: deviceId, session: info.session });
};

export const signOut = (accounts: Pick<Parts, "store">, user: User, deviceId: string) => {
  const info = findDeviceUserInfo(accounts, user.id, deviceId);
  if (info) Object.assign(info, { session: null, ...noPushTokens });
  if (user.activeDeviceId === deviceId) user.activeDeviceId = null;
  accounts.store.changed();
};

type SignedIn = { user: User; deviceId: string };

const unauthorized = (code: string, text?: string) => new Refusal(code, { status: 401, text });

/** Returns whose token it is, even if another device is the active one by now. */
export const readUserToken = async (accounts: Accounts, token: string): Promise<SignedIn> => {
  const claims = token ? await accounts.tokens.read("user", token) : null;
  const user = accounts.store.state.users.find(({ id }) => id === claims?.user_id);
  if (!claims || !user) throw unauthorized("AUTHENTICATE_TOKEN_INVALID");
  const info = findDeviceUserInfo(accounts, user.id, claims.device_id);
  if (info?.session !== claims.session)
    throw unauthorized(user.activeDeviceId ? "AUTHENTICATE_TOKEN_INVALID" : "AUTHENTICATE_NO_ACTIVE_DEVICES");
  return { user, deviceId: claims.device_id };
};

/** Returns whose token it is. Refuses every device except the account's active one. */
export const authenticate = async (accounts: Accounts, token: string): Promise<SignedIn> => {
  const signedIn = await readUserToken(accounts, token);
  const { activeDeviceId } = signedIn.user;
  if (!activeDeviceId) throw unauthorized("AUTHENTICATE_NO_ACTIVE_DEVICES");
  if (activeDeviceId !== signedIn.deviceId) throw unauthorized("AUTHENTICATE_NOT_ACTIVE_DEVICE");
  signedIn.user.lastSeenAt = new Date().toISOString();
  return signedIn;
};

export const bearerOf = (header: string | undefined) => /^Bearer (.+)$/.exec(header ?? "")?.[1] ?? "";
