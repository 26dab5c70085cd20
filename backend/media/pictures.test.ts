/*
 * Asks a running backend for pictures and pages the way phones and browsers do, and looks at the
 * bytes that come back. All tests share one backend and its data folder, so emoji drawn by one
 * test stay in the gallery for the next. The last two tests walk through the catalogue of games
 * and through the links of the web pages.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import sharp from "sharp";
import { seedGames } from "../state/games";
import { startTestBackend } from "../testing/client";

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/**
 * A PNG begins with 8 bytes of signature, then the length and the name of its first chunk, 4 bytes
 * each; the width follows at byte 16.
 */
const widthOfPng = (bytes: Buffer) => bytes.readUInt32BE(16);

it.each([
  ["1F430", 120],
  ["0023-FE0F-20E3", 120],
  ["1F1EE-1F1F8", 360],
  ["2764-FE0F-200D-1F525", 120],
  ["1F441-FE0F-200D-1F5E8-FE0F", 120],
  ["1F385-1F3FB", 360],
  ["1F3F4-E0067-E0062-E0065-E006E-E0067-E007F", 72],
])("draws the emoji %s %i pixels wide", async (code, size) => {
  const path = `/emoji/${code}.${size}.png?v=1`;
  const drawn = await backend.call("assets", path);
  expect(drawn.headers["content-type"]).toBe("image/png");
  expect(widthOfPng(drawn.bytes)).toBe(size);
  // The second answer comes from the gallery's file and must equal the first, which came straight
  // from drawing.
  expect((await backend.call("assets", path)).bytes.equals(drawn.bytes)).toBe(true);
});

it("draws a picture again whose file is empty", async () => {
  const folder = join(backend.dataFolder, "pictures/emoji");
  mkdirSync(folder, { recursive: true });
  // The gallery takes a file of length 0 for a missing one, so this request must draw and replace
  // it.
  writeFileSync(join(folder, "1F40C.120.png"), "");
  expect(widthOfPng((await backend.call("assets", "/emoji/1F40C.120.png")).bytes)).toBe(120);
});

it("has no pictures of other characters than emoji, nor in other sizes", async () => {
  // Each path fails at another check: "41" has fewer than four digits, 5000 is not an offered
  // size, and "undefined" does not match the path pattern.
  for (const path of ["/emoji/41.120.png", "/emoji/1F430.5000.png", "/emoji/undefined.120.png"])
    expect((await backend.call("assets", path)).status).toBe(404);
});

it("draws the avatars and their layers that phones ask for", async () => {
  const person = await backend.call("assets", "/avatar/336-103-335.jpg?v=3");
  // Without ids, nothing but the backdrop is left, still as a JPEG of full size.
  const nobody = await backend.call("assets", "/avatar/.jpg?v=3");
  for (const { headers, bytes } of [person, nobody]) {
    expect(headers["content-type"]).toBe("image/jpeg");
    expect(await sharp(bytes).metadata()).toMatchObject({ format: "jpeg", width: 360, height: 360 });
  }
  expect(person.bytes.equals(nobody.bytes)).toBe(false);
  // Wide backgrounds are twice the layer size: 2 × 600 = 1200.
  const wide = await backend.call("app", "/avatar/background-violet-full.jpg?size=1200x600&v=3");
  expect(await sharp(wide.bytes).metadata()).toMatchObject({ format: "jpeg", width: 1200 });
  expect((await backend.call("app", "/avatar/hair-nobody-brown.png?size=600x600&v=3")).status).toBe(404);
});

it("shows every game of the catalogue", async () => {
  for (const path of [
    "/games/1/logo.png",
    "/img/apps/four-in-a-row/logo_color.png",
    "/img/apps/four-in-a-row/logo_color.3x.png",
  ]) {
    const { status, bytes } = await backend.call("media", path);
    // Bytes 1 to 3 of a PNG spell its name; byte 0 is not a letter.
    expect([status, bytes.subarray(1, 4).toString()]).toEqual([200, "PNG"]);
  }
  for (const { folder } of seedGames) {
    const { bytes } = await backend.call("media", `/games/${folder}/preview.jpg`);
    expect([folder, (await sharp(bytes).metadata()).format]).toEqual([folder, "jpeg"]);
  }
  // Neither a file nor a game matches these, so no preview is looked for.
  for (const path of ["/games/999/logo.png", "/img/apps/nothing/logo_color.png"])
    expect((await backend.call("media", path)).status).toBe(404);
});

it("has the pages to which the app and shared links lead, with everything that they name", async () => {
  const key = "1863c477c8d0928a";
  for (const [host, path] of [
    ["app", "/terms"],
    ["app", "/privacy-policy"],
    ["app", `/friend/${key}?qr=1`],
    ["app", `/game/${key}-1`],
    ["rooms", `/${key}`],
  ] as const) {
    const { status, headers, bytes } = await backend.call(host, path);
    expect([status, headers["content-type"]]).toEqual([200, "text/html; charset=utf-8"]);
    // Collects what the page links to or loads, without the quotes.
    const named = [...bytes.toString().matchAll(/(?:href|src)="([^"]+)"/g)].map(([, address]) => address!);
    // Without this, a page in which the pattern finds nothing would pass the loop below.
    expect(named.length).toBeGreaterThan(2);
    for (const address of named) expect((await backend.call(host, address)).status).toBe(200);
  }
});
