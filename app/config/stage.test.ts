/*
 * Checks how a build's settings become its stage, its hosts and its list of missing settings, and
 * that the native update plugin uses the app's runtime version. Each case loads the modules anew
 * with its own build settings, because the stage is computed while its module loads.
 */
import type { BuildConfig } from "@/platform/buildConfig";
import withNativeUpdates from "../../scripts/nativeUpdates";
import type * as MissingSettings from "./missingSettings";
import type * as Stage from "./stage";

/**
 * The reset has to come first, or require would return the module computed from earlier settings.
 * doMock, unlike mock, isn't hoisted, so its factory can use the argument.
 */
const readStage = (buildConfig: BuildConfig) => {
  jest.resetModules();
  jest.doMock("@/platform/buildConfig", () => ({ buildConfig }));
  return require("./stage") as typeof Stage;
};

// Names must match exactly, including their case: "beta" and "Launchpad" fall back to the defaults
// just as empty and absent ones do.
test.each([
  [{}, "LIVE", "production"],
  [{ APP_STAGE: "", API_STAGE: "" }, "LIVE", "production"],
  [{ APP_STAGE: "ALPHA", API_STAGE: "launchpad" }, "ALPHA", "launchpad"],
  [{ APP_STAGE: "beta", API_STAGE: "Launchpad" }, "LIVE", "production"],
])("a build with %p is %s against %s", (config, appStage, apiStage) =>
  expect(readStage(config).WENDLE_CONFIG).toEqual({ APP_STAGE: appStage, API_STAGE: apiStage }),
);

test("every service has the host of the build's stage, with https and wss unless the setting says otherwise", () => {
  const hosts = {
    launchpad: { assets: "assets.phones.localhost:1", socket: "http://socket.phones.localhost:8080" },
    production: { assets: "assets.example.org", socket: "socket.example.org" },
  };
  const production = readStage({ hosts });
  expect(production.httpAddress(production.zobleHost, "/a.png")).toBe("https://assets.example.org/a.png");
  expect(production.socketAddress(production.getHost("socket"), "/")).toBe("wss://socket.example.org/");

  const launchpad = readStage({ hosts, API_STAGE: "launchpad" });
  expect(launchpad.zobleHost).toBe("assets.phones.localhost:1");
  // The scheme in the setting decides here: http becomes ws, not wss.
  expect(launchpad.socketAddress(launchpad.getHost("socket"))).toBe("ws://socket.phones.localhost:8080");
  // Neither the other stage's host nor one that exists.
  expect(launchpad.getHost("api")).toMatch(/\.invalid$/);
});

test("the addresses that a build lacks are listed", () => {
  const missing = (buildConfig: BuildConfig) => {
    // Called for its mock alone: missingSettings is then loaded into the same fresh registry and
    // sees these settings.
    readStage(buildConfig);
    return (require("./missingSettings") as typeof MissingSettings).getMissingSettings();
  };
  // The other hosts are missing too, hence the partial match.
  expect(missing({})).toEqual(expect.arrayContaining(["hosts.production.api", "roomShareHosts"]));
  // Leaves out "api", which must then be the one entry in the list.
  const names = ["functions", "media", "assets", "app", "socket"];
  const launchpad = Object.fromEntries(names.map((name) => [name, `${name}.example.org`]));
  const roomShareHosts = ["rooms.example.org"];
  expect(missing({ API_STAGE: "launchpad", hosts: { launchpad }, roomShareHosts })).toEqual([
    "hosts.launchpad.api",
  ]);
});

test("native builds and the app agree on the version of updates", () => {
  const { getRuntimeVersion } = readStage({});
  expect(getRuntimeVersion()).toMatch(/^\d+\.\d+\.x$/);
  expect(withNativeUpdates({}).runtimeVersion).toBe(getRuntimeVersion());
});
