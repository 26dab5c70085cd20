/*
 * Runs the misbehaving phones and one calm phone in a child process, and compares the JSON it
 * prints with the expected end of each.
 */
import { execFile } from "node:child_process";
import { join } from "node:path";
import { promisify } from "node:util";

test("phones that break the rules of the data channel lose their line, and nobody else notices", async () => {
  const habits = [
    "claims endless parts",
    "fills a channel of its own",
    "finishes no message",
    "keeps one message back",
    "never stops talking",
    "takes no message of any size",
  ];
  const program = join(__dirname, "testing/unrulyRoom.ts");
  // Rejects if the process exits with an error code, so a crash there fails the test.
  const { stdout } = await promisify(execFile)(process.execPath, ["--import", "tsx", program, ...habits]);
  expect(JSON.parse(stdout)).toEqual({
    ...Object.fromEntries(habits.map((habit) => [habit, "lost"])),
    calm: "LOCKED",
  });
}, 300_000);
