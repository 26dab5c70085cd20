import type { FailureReason } from "../auth/failureReason";
import type { NavigationFinished } from "../machineNavigation";

export type CodeFields = {
  enteredEmail: string;
  enteredCode: string;
  /** Whether the text that the user has entered is not an e-mail address. */
  invalidEmail: boolean;
  /** In milliseconds since the epoch. The user cannot request another code before. */
  nextCodeAvailableAtTimestamp?: number;
};

export type VerificationInput = CodeFields & {
  /** Whether the code signs the user in, or adds the address to the signed-in account. */
  verificationType: "login" | "linkEmail";
  routeName: string;
};

export type VerificationContext = VerificationInput & {
  requestCodeError: string;
  submitCodeError: string;
  requestLinkEmailCodeError: string;
  /** Why the request failed. The screen decides by it what to show. */
  linkRefusal: FailureReason;
  submitLinkEmailCodeError: string;
};

export type CodeEvent =
  | { type: "onStartEnterEmail" }
  | { type: "onStartVerificationWithCode"; email: string }
  | { type: "onEnteredEmail"; email: string }
  | { type: "onResetEmail" }
  | { type: "onCodeRequested"; email: string }
  | { type: "onCodeEntered"; code: string }
  | { type: "onResetCode" }
  | { type: "onHelpOpened" }
  | { type: "onStartChangeEmail" }
  | { type: "onSetCodeNextAvailableAt"; timestamp: number };

export type VerificationEvent = CodeEvent | NavigationFinished | { type: "onScreenClosed" };

/** Picks the fields that the parent machine copies. */
export const readCodeFields = ({
  enteredEmail,
  enteredCode,
  invalidEmail,
  nextCodeAvailableAtTimestamp,
}: VerificationContext): CodeFields => ({
  enteredEmail,
  enteredCode,
  invalidEmail,
  nextCodeAvailableAtTimestamp,
});
