import { AppRegistry } from "react-native";

AppRegistry.registerComponent("Plio", () => require("./app/start/App").App);
if (typeof document !== "undefined")
  AppRegistry.runApplication("Plio", { rootTag: document.getElementById("root") });
