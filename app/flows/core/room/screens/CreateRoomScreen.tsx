import { useEffect } from "react";
import { logAnything } from "@/logging/logAnything";
import { navigate } from "@/routes/navigationService";

/** Its tab is only a button, so nobody should ever come here. */
export const CreateRoomScreen = () => {
  useEffect(() => {
    logAnything("UNEXPECTED_EVENT", { action: "CreateRoomScreen", msg: "RENDERED" });
    navigate("CORE", { screen: "GAMES_TAB", params: {} });
  }, []);
  return null;
};
