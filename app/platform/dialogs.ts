import { Alert } from "react-native";
import type { Dialog, DialogButton } from "./dialogs.types";

export type { Dialog, DialogButton };

/** The system's own dialog. Only its buttons close it. */
export const showDialog = ({ title, message, buttons }: Dialog): void =>
  Alert.alert(title, message, buttons, { cancelable: false });
