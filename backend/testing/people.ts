/** Phones with signed-in users. Every test in a file that imports this gets a new backend. */
import { setTimeout as wait } from "node:timers/promises";
import type WebSocket from "ws";
import { signInPhone, startTestBackend } from "./client";

export type Phone = Awaited<ReturnType<typeof signInPhone>>;
/** Collects the push actions that it gets. */
export type OpenPhone = Phone & {
  pushes: { pushActionName: string; payload: any }[];
  /** Ends the socket, as if the app was closed. */
  close: () => void;
};

export let backend: Awaited<ReturnType<typeof startTestBackend>>;
const lines: WebSocket[] = [];

beforeEach(async () => {
  backend = await startTestBackend();
});
afterEach(async () => {
  for (const line of lines.splice(0)) line.terminate();
  await backend.close();
});

export const signIn = (as?: { email?: string; deviceId?: string }) => signInPhone(backend, as);

/** Returns the answer, or the text of the refusal. */
export const ask = async ({ token }: Phone, query: string) => {
  const { data, error } = await backend.graphql(token, query);
  return error ?? data;
};

export const openApp = async (phone: Phone): Promise<OpenPhone> => {
  const line = backend.socket("socket", `/?token=${phone.token}`);
  lines.push(line);
  const pushes: OpenPhone["pushes"] = [];
  line.on("message", (text) => pushes.push(...JSON.parse(JSON.parse(String(text)).plio ?? "[]")));
  await new Promise((resolve) => line.once("open", resolve));
  return { ...phone, pushes, close: () => line.terminate() };
};

/** Waits for the first push action that fits, and returns its payload. */
export const waitForPush = async (
  { pushes }: OpenPhone,
  name: string,
  fits: (payload: any) => boolean = () => true,
) => {
  for (let waited = 0; waited < 10_000; waited += 20) {
    const push = pushes.find(({ pushActionName, payload }) => pushActionName === name && fits(payload));
    if (push) return push.payload;
    await wait(20);
  }
  throw new Error(`${name} has not come`);
};

export const befriend = async (one: Phone, other: Phone) => {
  const { currentUser } = await ask(other, "{ currentUser { userPrivateReadonly { userTag } } }");
  const tag: string = currentUser.userPrivateReadonly.userTag;
  return ask(one, `mutation { currentUserAddFriend(input: {pAboutUserTag: "${tag}"}) { clientMutationId } }`);
};

export const changeProfile = (phone: Phone, patch: string) =>
  ask(
    phone,
    `mutation { updateUserProfileEditableByUserId(input: {userId: ${phone.userId}, patch: {${patch}}}) {
      user { userProfileEditable { displayName } userPrivateReadonly { displayNameUpdatedAt gems } } } }`,
  );
