/*
 * Runs phones with bad habits against a real backend, each as a process of its own, while a
 * well-behaved phone stays in the same room. Every unruly phone has to report that its line is
 * lost. After that the calm phone must still get an answer from the room server.
 */
import { spawn } from "node:child_process";
import { join } from "node:path";
import { cleanup } from "node-datachannel";
import { signInPhone, startTestBackend } from "../testing/client";

/**
 * Each habit is handed to the phone's program as its last argument and comes back beside the
 * outcome, so that a failed comparison names the habit.
 */
const HABITS = [
  "claims endless parts",
  "fills a channel of its own",
  "finishes no message",
  "keeps one message back",
  "never stops talking",
  "takes no message of any size",
];

// The stack would hold the process up for a while.
afterAll(async () => { await new Promise((r) => setTimeout(r, 1500)); cleanup(); });

test("phones that break the rules of the data channel lose their line, and nobody else notices", async () => {
  const backend = await startTestBackend();
  const ask = async (token: string, query: string) => (await backend.graphql(token, query)).data;
  const calm = await signInPhone(backend);
  await ask(
    calm.token,
    `mutation { currentUserCreateRoomAndInvite(input: {pSource: "TEST"}) { clientMutationId } }`,
  );
  const { currentUserRoom } = await ask(calm.token, "{ currentUserRoom { shareLink } }");
  // The key is what follows the last slash: "a/b/KEY" gives "KEY".
  const linkKey = currentUserRoom.shareLink.split("/").at(-1);
  const findRoomSocket = async (token: string) =>
    (await ask(token, "{ currentUserRoomSocketUrl }")).currentUserRoomSocketUrl;

  const socket = backend.socket("rooms", `/${new URL(await findRoomSocket(calm.token)).search}`);

  const { host } = new URL(backend.http("rooms"));
  const misbehave = async (habit: string) => {
    const { token } = await signInPhone(backend);
    await ask(
      token,
      `mutation { currentUserJoinRoom(input: {pLinkKey: "${linkKey}"}) { clientMutationId } }`,
    );
    const { port, search } = new URL(await findRoomSocket(token));
    const address = `ws://127.0.0.1:${port}/${search}&transport=DATACHANNEL`;
    const program = join(__dirname, "testing/unrulyPhone.ts");
    const phone = spawn(process.execPath, ["--import", "tsx", program, host, address, habit]);
    // The first event settles the promise and later ones change nothing. A phone that exits
    // without output yields its exit code or signal, which fails the comparison instead of waiting
    // for the timeout.
    const end = await new Promise((resolve) => {
      phone.stdout.on("data", (text: Buffer) => resolve(text.toString().trim()));
      phone.on("exit", (code, signal) => resolve(`ended by itself: ${code ?? signal}`));
    });
    phone.kill("SIGKILL");
    return [habit, end];
  };
  // All habits run at the same time, in the calm phone's room.
  const ends = await Promise.all(HABITS.map(misbehave));
  expect(ends).toEqual(HABITS.map((habit) => [habit, "lost"]));

  // Listens before the request goes out, so that the answer can't be missed. Other messages are
  // passed over until one says "LOCKED".
  const answer = new Promise((resolve) =>
    socket.on("message", (text) => {
      const { lockStatus } = JSON.parse(String(text));
      if (lockStatus === "LOCKED") resolve(lockStatus);
    }),
  );
  socket.send(JSON.stringify({ action: "UPDATE_ROOM_SETTINGS", lockStatus: "LOCKED" }));
  expect(await answer).toBe("LOCKED");
  await backend.close();
}, 30_000);
