import { StatusBar } from "react-native";

export const setStatusBarHidden = (hidden: boolean): void => StatusBar.setHidden(hidden, "fade");
