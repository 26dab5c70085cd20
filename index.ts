/** The start of the app. The order matters: each step relies on the ones above it. */
import "./app/platform/polyfills";
import "./app/utils/appTimer";
import "./app/start/store/store";
// Listens for links from now on, because the app may start in the background long before it is opened.
import "./app/platform/links";
import { AppRegistry } from "react-native";
import { expo } from "./app.json";
import { initializeFlags } from "./app/config/flags/initializeFlags";
import { keepLaunchScreen } from "./app/platform/launchScreen";
import { registerForegroundServiceTask } from "./app/platform/notifications";
import { backgroundPushNotifications } from "./app/push/intake/backgroundPushNotifications";
import { connectFeatures } from "./app/start/connectFeatures";
import { setUpRoomUserMachineForNative } from "./app/flows/core/roomLifecycle/engine/setUpRoomUserMachineForNative";

keepLaunchScreen();
setUpRoomUserMachineForNative();
connectFeatures();
void backgroundPushNotifications();
// The service of a call runs as long as this task, which never ends: the end of the call stops the service.
registerForegroundServiceTask(() => new Promise(() => undefined));
void initializeFlags();

const getRoot = () => require("./app/start/rootModule").App;
// The native projects ask for the app under the name that their template gives it.
for (const name of [expo.name, "main"]) AppRegistry.registerComponent(name, getRoot);

// A browser has no native project that asks.
if (typeof document !== "undefined")
  AppRegistry.runApplication(expo.name, { rootTag: document.getElementById("root") });
