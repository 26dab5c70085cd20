/*
 * Publishes a small made-up Android export into the data folder of a running backend, then asks
 * for manifests and files over HTTP as a phone would. All tests share one backend and one export,
 * so published updates pile up. The first test has to run first, because it expects an empty
 * server, and the last one needs the update which the first put in the main stream. The other
 * publications go to groups, which keeps them out of that stream.
 */
import { createHash, createVerify, X509Certificate } from "node:crypto";
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { startTestBackend } from "../testing/client";
import { publishUpdate } from "./publish";
import { certificateFile } from "./signing";

let backend: Awaited<ReturnType<typeof startTestBackend>>;
const exportFolder = mkdtempSync(join(tmpdir(), "plio-export-"));

beforeAll(async () => {
  backend = await startTestBackend();
  mkdirSync(join(exportFolder, "assets"));
  writeFileSync(join(exportFolder, "android.hbc"), "code");
  writeFileSync(join(exportFolder, "assets/9f2b"), "picture");
  // The asset's file name has no extension, as the metadata carries it separately: "png" leads to
  // the content type image/png.
  const android = { bundle: "android.hbc", assets: [{ path: "assets/9f2b", ext: "png" }] };
  writeFileSync(join(exportFolder, "metadata.json"), JSON.stringify({ fileMetadata: { android } }));
});
afterAll(async () => {
  await backend.close();
  rmSync(exportFolder, { recursive: true });
});

const expoClient = { runtimeVersion: "4.55.x", extra: { hosts: {} } };
/**
 * Writes straight into the backend's folder while it runs; the server looks there at each request.
 * Without a group the update lands in published/4.55.x, with "123" in published/pr/123.
 */
const publish = (group?: string) =>
  publishUpdate({
    updatesFolder: join(backend.dataFolder, "updates"),
    exportFolder,
    expoClient,
    group,
  });

const deviceId = "PLIO-ANDROID-updates";
/**
 * Asks for a manifest. Group "123" adds `, update-group="123"` to the extra params, and an empty
 * group adds nothing. Each call also replaces what the server remembers of this phone, which the
 * expectations on the outdated type depend on.
 */
const check = (running: string, { group = "", platform = "android", runtimeVersion = "4.55.x" } = {}) =>
  backend.call("updates", "/manifest", {
    headers: {
      "expo-platform": platform,
      "expo-runtime-version": runtimeVersion,
      "expo-current-update-id": running,
      "expo-extra-params": `device-id="${deviceId}"${group && `, update-group="${group}"`}`,
    },
  });
/**
 * The setting wishes for "PATCH"; the answer shows whether the update server lets that through for
 * this phone.
 */
const getOutdatedType = async (deviceId: string) => {
  await backend.control("settings", { body: { outdatedType: "PATCH" } });
  const info = await backend.rest("/public-client/server-info", { body: { deviceId } });
  return info.body.clientOutdatedType;
};

it("offers a signed update until the phone runs it", async () => {
  expect((await check("embedded")).status).toBe(204);
  // The check above made the phone known, and nothing is published, so the answer is null without
  // using up the single request to ask.
  expect(await getOutdatedType(deviceId)).toBeNull();

  const { id } = publish();
  const { status, headers, bytes, body } = await check("embedded");
  expect(status).toBe(200);
  const [, signature = ""] = /^sig="(.+)", keyid="main", alg="rsa-v1_5-sha256"$/.exec(
    String(headers["expo-signature"]),
  )!;
  // The signature is checked over the raw bytes. Parsing the body and writing it again could give
  // other bytes.
  const certificate = new X509Certificate(readFileSync(certificateFile(join(backend.dataFolder, "updates"))));
  expect(createVerify("RSA-SHA256").update(bytes).verify(certificate.publicKey, signature, "base64")).toBe(
    true,
  );
  // The settings contain the addresses of all servers.
  expect(body).toMatchObject({ id, runtimeVersion: "4.55.x", extra: { expoClient } });

  for (const { url, hash } of [body.launchAsset, ...body.assets]) {
    // Phones read from the first two segments of this path which release they run.
    expect(new URL(url).pathname).toMatch(/^\/4\.55\.x\//);
    const file = await backend.call("updates", new URL(url).pathname);
    expect(createHash("sha256").update(file.bytes).digest("base64url")).toBe(hash);
  }
  // The last check said "embedded", so the update still waits. The next one reports the new id,
  // and the warning ends.
  expect(await getOutdatedType(deviceId)).toBe("PATCH");
  expect((await check(id)).status).toBe(204);
  expect(await getOutdatedType(deviceId)).toBeNull();

  // Nothing is known of a phone that has never asked for updates, so it is told to ask, once.
  expect(await getOutdatedType("PLIO-ANDROID-quiet")).toBe("PATCH");
  expect(await getOutdatedType("PLIO-ANDROID-quiet")).toBeNull();
  // The export holds only Android files, so a phone with iOS in the same stream gets nothing.
  expect((await check("embedded", { platform: "ios" })).status).toBe(204);
});

it("offers the newest complete update, and warns of damaged ones", async () => {
  const warn = jest.spyOn(console, "warn").mockImplementation(() => {});
  const { id } = publish("damaged");
  const folder = join(backend.dataFolder, "updates/published/pr/damaged");
  // The first text is cut off and does not parse. The second parses but has no launch asset; with
  // its date of 2030 it would sort before an update published earlier than that, if it were
  // accepted.
  for (const [name, text] of Object.entries({
    half: '{"id": "ha',
    other: '{"createdAt": "2030", "platforms": {"android": {}}}',
  })) {
    mkdirSync(join(folder, name));
    writeFileSync(join(folder, name, "update.json"), text);
  }
  expect((await check("embedded", { group: "damaged" })).body.id).toBe(id);
  expect(warn.mock.calls.join()).toMatch(/half.+other/);
  warn.mockRestore();
});

it("offers a group's updates only to phones that follow it, and never serves the key", async () => {
  const { id } = publish("123");
  expect((await check("embedded", { group: "123" })).body.id).toBe(id);
  expect(new URL((await check("embedded", { group: "123" })).body.launchAsset.url).pathname).toMatch(
    /^\/pr\/123\//,
  );
  // The body here is the main update from the first test. A 204 would have no body, and reading
  // its id would throw.
  expect((await check("embedded")).body.id).not.toBe(id);
  // A group equal to the runtime version means the main stream, not pr/4.55.x.
  expect((await check("embedded", { group: "4.55.x" })).body.id).not.toBe(id);
  // Joined to "pr", this group gives "..", which lies outside the published folder.
  expect((await check("embedded", { group: "../.." })).status).toBe(204);
  // The folder "pr" exists by now, but it holds groups, and no update.json lies directly in their
  // folders.
  expect((await check("embedded", { runtimeVersion: "pr" })).status).toBe(204);
  expect(() => publish("../escape")).toThrow();
  // Node sends this path as written, without resolving the dots first.
  expect((await backend.call("updates", "/../keys/private-key.pem")).status).toBe(404);
});
