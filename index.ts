/** The start of the app. The order matters: each step needs the ones above it. */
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
// The template of the native projects starts the app by the name "main".
for (const name of [expo.name, "main"]) AppRegistry.registerComponent(name, getRoot);

// In a browser there is no native project that starts the app.
if (typeof document !== "undefined")
  AppRegistry.runApplication(expo.name, { rootTag: document.getElementById("root") });
