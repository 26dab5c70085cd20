import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { findMissing } from "./nativePermissions";

const names = (list: string[], write: (name: string) => string) => list.map(write).join("\n");

const permissions =
  "INTERNET ACCESS_NETWORK_STATE RECORD_AUDIO MODIFY_AUDIO_SETTINGS BLUETOOTH BLUETOOTH_CONNECT POST_NOTIFICATIONS VIBRATE WAKE_LOCK USE_FULL_SCREEN_INTENT FOREGROUND_SERVICE FOREGROUND_SERVICE_MICROPHONE FOREGROUND_SERVICE_PHONE_CALL MANAGE_OWN_CALLS";
const apps = "whatsapp tg fb-messenger twitter instagram snapchat fb snssdk1233".split(" ");

const files = {
  "android/app/src/main/AndroidManifest.xml": `<manifest>
    ${names(permissions.split(" "), (name) => `<uses-permission android:name="android.permission.${name}"/>`)}
    <queries>${names(["https", ...apps], (name) => `<data android:scheme="${name}"/>`)}</queries>
    <service android:name="app.core.ForegroundService" android:foregroundServiceType="microphone|phoneCall"/>
    <data android:scheme="plio"/><data android:scheme="https" android:host="app.example"/></manifest>`,
  "ios/Plio/Info.plist": `<dict>
    <key>NSMicrophoneUsageDescription</key><string>To talk</string>
    <key>NSLocalNetworkUsageDescription</key><string>To find roommates</string>
    <key>NSCameraUsageDescription</key><string>Not used</string>
    <key>NSPhotoLibraryAddUsageDescription</key><string>To keep pictures</string>
    <key>NSPhotoLibraryUsageDescription</key><string>To share pictures</string>
    <key>CFBundleURLSchemes</key><array><string>plio</string></array>
    <key>LSApplicationQueriesSchemes</key><array>${names(apps, (name) => `<string>${name}</string>`)}</array>
    <key>UIBackgroundModes</key>
    <array><string>audio</string><string>voip</string><string>remote-notification</string></array></dict>`,
  "ios/Plio/Plio.entitlements": `<key>aps-environment</key><string>production</string>
    <key>com.apple.developer.associated-domains</key><array><string>applinks:app.example</string></array>`,
};

let folder = "";
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), "native-"));
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), text);
  }
});
afterEach(() => rmSync(folder, { recursive: true }));

const edit = (name: keyof typeof files, from: string, to: string) => {
  const file = join(folder, name);
  const text = readFileSync(file, "utf8");
  expect(text).toContain(from);
  writeFileSync(file, text.replace(from, to));
};

test("finds nothing missing in complete projects", () => {
  expect(findMissing(folder)).toEqual([]);
});

test.each([
  [
    "android/app/src/main/AndroidManifest.xml",
    `RECORD_AUDIO"`,
    `RECORD_AUDIO" tools:node="remove"`,
    /RECORD_AUDIO/,
  ],
  ["android/app/src/main/AndroidManifest.xml", "|phoneCall", "", /Android: foreground service .* phoneCall/],
  [
    "android/app/src/main/AndroidManifest.xml",
    `<data android:scheme="https" android:host="app.example"/>`,
    "",
    /Android: links .* https/,
  ],
  ["ios/Plio/Info.plist", "<string>voip</string>", "", /iOS: background mode voip/],
  [
    "ios/Plio/Info.plist",
    "<string>voip",
    "<string>fetch</string><string>voip",
    /iOS: a reason for each background/,
  ],
  [
    "ios/Plio/Info.plist",
    "<string>To talk</string>",
    "<string></string>",
    /iOS: NSMicrophoneUsageDescription/,
  ],
  ["ios/Plio/Plio.entitlements", "aps-environment", "other", /iOS: push notifications/],
] as const)("%s: %s → %s", (name, from, to, missing) => {
  edit(name, from, to);
  expect(findMissing(folder)).toEqual([expect.stringMatching(missing)]);
});

test("reports a project that was not generated", () => {
  rmSync(join(folder, "ios"), { recursive: true });
  expect(findMissing(folder)).toEqual(["iOS: the project"]);
});
