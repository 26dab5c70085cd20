import { Alert } from "react-native";
import type { Dialog, DialogButton } from "./dialogs.types";

export type { Dialog, DialogButton };

/** The system's own dialog. It closes by one of its buttons only. */
export const showDialog = ({ title, message, buttons }: Dialog): void =>
  Alert.alert(title, message, buttons, { cancelable: false });
