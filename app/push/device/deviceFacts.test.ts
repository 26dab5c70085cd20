import { runDucks } from "@/ducks/testing/runDucks";
import "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { logToCrashReport } from "@/platform/crashReporting";
import { canOpenUrl } from "@/platform/links";
import { change, request } from "@/requests/request";
import { OrderedMap } from "@/utils/OrderedMap";
import { logCrashlyticsCurrentRoute } from "./crashReportDucks";
import { logDiskUsage } from "./diskUsage";
import { updateInstalledApps } from "./installedApps";
import { setNavigationState } from "@/start/store/coreDucks";

jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));
jest.mock("@/platform/links", () => ({ canOpenUrl: jest.fn() }));
jest.mock("@/platform/crashReporting", () => ({ logToCrashReport: jest.fn() }));
jest.mock("@/platform/fileSizes", () => ({ getDiskUsage: async () => ({ freeDiskStorage: 5 }) }));

const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers());

const app = (id: number, platformDeeplinkPrefix: string) => ({
  id,
  platformDeeplinkPrefix,
  title: "",
  friendActive: true,
  imageFolderSlug: "",
});

it.each<[number[] | null, number[][]]>([
  [null, [[1, 3]]],
  [[3, 1], [[1, 3]]],
  [[1, 3], []],
])("partner apps: if the server knows %j, it is sent %j", async (installedApps, sent) => {
  jest.mocked(canOpenUrl).mockImplementation(async (url) => {
    if (url === "broken:") throw new Error("no");
    return url !== "absent:";
  });
  const server = startTestServer();
  const { logs, store } = runDucks([updateInstalledApps], ({ appUser, entities, persistedAcrossUpdates }) => {
    Object.assign(appUser, { id: 7, loginStatus: "LOGGED_IN", installedApps });
    persistedAcrossUpdates.userToken = "token";
    const apps = [app(1, "one:"), app(2, "absent:"), app(5, ""), app(4, "broken:"), app(3, "three:")];
    entities.allApps = OrderedMap(apps.map((each) => [each.id, each]));
  });
  store.dispatch(request("UPDATE_INSTALLED_APPS"));
  await pass();
  expect(server.requests.map(({ variables }) => variables.installedApps)).toEqual(sent);
  expect(logs()).toMatchObject([{ msg: "ERR_USING_CAN_OPEN_URL", info: { app: { id: 4 } } }]);
});

it("logs the disk usage once a day", async () => {
  const { logs, store } = runDucks([logDiskUsage]);
  const counts: number[] = [];
  for (const hours of [0, 23, 2]) {
    await pass(hours * 3_600_000);
    store.dispatch(request("device/logDiskUsage"));
    await pass();
    counts.push(logs().length);
  }
  expect(counts).toEqual([1, 1, 2]);
});

it("a crash report lists the tabs and screens that the user has visited", async () => {
  const { store } = runDucks([logCrashlyticsCurrentRoute, setNavigationState], ({ appUser }) => {
    appUser.loginStatus = "LOGGED_IN";
  });
  const show = (...routes: object[]) =>
    store.dispatch(
      change("navigation/setNavigationState", {
        navigationRoutes: [{ name: "OUTER_ROOT_STACK", state: { routes } }],
      }),
    );
  const tabs = (index: number) => ({
    name: "CORE",
    state: { index, routes: [{ name: "GAMES_TAB" }, { name: "FRIENDS_TAB" }] },
  });
  show(tabs(0));
  show(tabs(1));
  show(tabs(1));
  show(tabs(1), { name: "ABOUT_POP_UP" });
  await pass();
  expect(jest.mocked(logToCrashReport).mock.calls.flat()).toEqual([
    "Navigation: GAMES_TAB",
    "Navigation: FRIENDS_TAB",
    "Navigation: ABOUT_POP_UP",
  ]);
});
