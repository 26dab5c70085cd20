/** Checks that generated native projects have all permissions that the app needs: `nativePermissions.ts FOLDER`. */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join, resolve } from "node:path";

const androidPermissions = [
  "INTERNET",
  "ACCESS_NETWORK_STATE",
  "RECORD_AUDIO",
  "MODIFY_AUDIO_SETTINGS",
  "BLUETOOTH",
  "BLUETOOTH_CONNECT",
  "POST_NOTIFICATIONS",
  "VIBRATE",
  "WAKE_LOCK",
  "USE_FULL_SCREEN_INTENT",
  "FOREGROUND_SERVICE",
  "FOREGROUND_SERVICE_MICROPHONE",
  "FOREGROUND_SERVICE_PHONE_CALL",
  // Needed for a foreground service of the type "phoneCall".
  "MANAGE_OWN_CALLS",
];

const foregroundServiceTypes = ["microphone", "phoneCall"];
const backgroundModes = ["audio", "voip", "remote-notification"];
const usageTexts = [
  "NSMicrophoneUsageDescription",
  "NSLocalNetworkUsageDescription",
  "NSCameraUsageDescription",
  // Without these two, the app crashes when the user presses "Save Image" in the phone's share sheet.
  "NSPhotoLibraryAddUsageDescription",
  "NSPhotoLibraryUsageDescription",
];
const otherApps = ["whatsapp", "tg", "fb-messenger", "twitter", "instagram", "snapchat", "fb", "snssdk1233"];

type Need = { what: string; isThere: boolean };

/** All opening tags with this name, except for those that tell the build to remove an entry. */
const tagsOf = (xml: string, name: string) =>
  [...xml.matchAll(new RegExp(`<${name}\\b[^>]*>`, "g"))]
    .map(([tag]) => tag)
    .filter((tag) => !/node="remove/.test(tag));

const checkAndroid = (manifest: string): Need[] => {
  const permissions = tagsOf(manifest, "uses-permission(?:-sdk-23)?");
  const service = tagsOf(manifest, "service").find((tag) => tag.includes(".ForegroundService")) ?? "";
  const [queries = ""] = /<queries>.*?<\/queries>/s.exec(manifest) ?? [];
  const hasScheme = (xml: string) => (scheme: string) =>
    tagsOf(xml, "data").some((tag) => tag.includes(`android:scheme="${scheme}"`));
  const opens = hasScheme(manifest.replace(queries, ""));
  const asksFor = hasScheme(queries);
  return [
    ...androidPermissions.map((name) => ({
      what: `permission ${name}`,
      isThere: permissions.some((tag) => tag.includes(`"android.permission.${name}"`)),
    })),
    ...foregroundServiceTypes.map((type) => ({
      what: `foreground service of the type ${type}`,
      isThere: new RegExp(`foregroundServiceType="[^"]*\\b${type}\\b`).test(service),
    })),
    ...["plio", "https"].map((scheme) => ({
      what: `links that begin with ${scheme}:`,
      isThere: opens(scheme),
    })),
    ...otherApps.map((scheme) => ({
      what: `question whether ${scheme}: can be opened`,
      isThere: asksFor(scheme),
    })),
  ];
};

/** The texts of a key in a property list, at any depth. */
const textsUnder = (list: string, key: string) => {
  const [, found = ""] =
    new RegExp(`<key>${key}</key>\\s*(<array>.*?</array>|<string>[^<]+</string>)`, "s").exec(list) ?? [];
  return [...found.matchAll(/<string>([^<]+)<\/string>/g)].map(([, text]) => text);
};

const checkIos = (info: string, entitlements: string): Need[] => [
  ...usageTexts.map((key) => ({ what: key, isThere: textsUnder(info, key).length > 0 })),
  ...backgroundModes.map((mode) => ({
    what: `background mode ${mode}`,
    isThere: textsUnder(info, "UIBackgroundModes").includes(mode),
  })),
  {
    what: "a reason for each background mode",
    isThere: textsUnder(info, "UIBackgroundModes").every((mode) => backgroundModes.includes(mode ?? "")),
  },
  { what: "links that begin with plio:", isThere: textsUnder(info, "CFBundleURLSchemes").includes("plio") },
  ...otherApps.map((scheme) => ({
    what: `question whether ${scheme}: can be opened`,
    isThere: textsUnder(info, "LSApplicationQueriesSchemes").includes(scheme),
  })),
  { what: "push notifications", isThere: textsUnder(entitlements, "aps-environment").length > 0 },
  {
    what: "links that begin with https:",
    isThere: textsUnder(entitlements, "com.apple.developer.associated-domains").some((domain) =>
      domain?.startsWith("applinks:"),
    ),
  },
];

const findIosFiles = (folder: string) => {
  const ios = join(folder, "ios");
  const app = existsSync(ios) && readdirSync(ios).find((name) => existsSync(join(ios, name, "Info.plist")));
  if (!app) return null;
  const entitlements = join(ios, app, `${app}.entitlements`);
  return {
    info: readFileSync(join(ios, app, "Info.plist"), "utf8"),
    entitlements: existsSync(entitlements) ? readFileSync(entitlements, "utf8") : "",
  };
};

/** Describes what is missing in the projects. */
export const findMissing = (folder: string): string[] => {
  const manifest = join(folder, "android/app/src/main/AndroidManifest.xml");
  const ios = findIosFiles(folder);
  const needs = {
    Android: existsSync(manifest) ? checkAndroid(readFileSync(manifest, "utf8")) : null,
    iOS: ios && checkIos(ios.info, ios.entitlements),
  };
  return Object.entries(needs).flatMap(([name, checked]) =>
    checked
      ? checked.filter(({ isThere }) => !isThere).map(({ what }) => `${name}: ${what}`)
      : [`${name}: the project`],
  );
};

if (require.main === module) {
  const missing = findMissing(resolve(process.argv[2] ?? "."));
  for (const what of missing) console.error(`Missing for ${what}`);
  if (missing.length) process.exitCode = 1;
  else console.log("The native projects hold every permission that the app needs.");
}
