/**
 * Puts one normal phone in a room with phones that break the rules in every way, on a backend of its own. A separate
 * process, so that a crash of the backend cannot end the test itself. Prints how each phone ended, and what the normal
 * phone still receives.
 */
import { spawn } from "node:child_process";
import { join } from "node:path";
import { signInPhone, startTestBackend } from "../../testing/client";

const meet = async (habits: string[]) => {
  const backend = await startTestBackend();
  const ask = async (token: string, query: string) => (await backend.graphql(token, query)).data;
  const change = (token: string, call: string) => ask(token, `mutation { ${call} { clientMutationId } }`);
  const findRoomSocket = async (token: string) =>
    new URL((await ask(token, "{ currentUserRoomSocketUrl }")).currentUserRoomSocketUrl);

  const calm = await signInPhone(backend);
  await change(calm.token, `currentUserCreateRoomAndInvite(input: {pSource: "TEST"})`);
  const { currentUserRoom } = await ask(calm.token, "{ currentUserRoom { shareLink } }");
  const linkKey = currentUserRoom.shareLink.split("/").at(-1);
  const socket = backend.socket("rooms", `/${(await findRoomSocket(calm.token)).search}`);
  // A phone that never answers is taken out of the room, and on a busy machine the test can last that long.
  socket.on("message", (text) => {
    if (JSON.parse(String(text)).type === "KEEP_ALIVE") socket.send(JSON.stringify({ action: "HEARTBEAT" }));
  });

  const misbehave = async (habit: string) => {
    const { token } = await signInPhone(backend);
    await change(token, `currentUserJoinRoom(input: {pLinkKey: "${linkKey}"})`);
    const { host, port, search } = await findRoomSocket(token);
    const address = `ws://127.0.0.1:${port}/${search}&transport=DATACHANNEL`;
    const program = join(__dirname, "unrulyPhone.ts");
    const phone = spawn(process.execPath, ["--import", "tsx", program, host, address, habit]);
    const end = await new Promise((resolve) => {
      phone.stdout.on("data", (text: Buffer) => resolve(text.toString().trim()));
      phone.on("close", (code, signal) => resolve(`ended by itself: ${code ?? signal}`));
    });
    return [habit, end];
  };
  const ends = await Promise.all(habits.map(misbehave));

  const heard = new Promise((resolve) =>
    socket.on("message", (text) => {
      const { lockStatus } = JSON.parse(String(text));
      if (lockStatus === "LOCKED") resolve(lockStatus);
    }),
  );
  socket.send(JSON.stringify({ action: "UPDATE_ROOM_SETTINGS", lockStatus: "LOCKED" }));
  console.log(JSON.stringify({ ...Object.fromEntries(ends), calm: await heard }));
  await backend.close();
  process.exit();
};

void meet(process.argv.slice(2));
