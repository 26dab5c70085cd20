import { tellFrame } from "./phoneFrame.web";

export const setStatusBarHidden = (hidden: boolean): void => tellFrame({ type: "statusBarHidden", hidden });
