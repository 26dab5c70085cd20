import type { FailureReason } from "../auth/failureReason";
import type { NavigationFinished } from "../machineNavigation";

/** What the code screens show. */
export type CodeFields = {
  /** Where the code goes. */
  enteredEmail: string;
  enteredCode: string;
  /** The last address entered is none. */
  invalidEmail: boolean;
  /** Milliseconds since the epoch: until then no other code is offered. */
  nextCodeAvailableAtTimestamp?: number;
};

export type VerificationInput = CodeFields & {
  /** Whether the code signs somebody in, or adds the address to the signed-in account. */
  verificationType: "login" | "linkEmail";
  routeName: string;
};

export type VerificationContext = VerificationInput & {
  requestCodeError: string;
  submitCodeError: string;
  requestLinkEmailCodeError: string;
  /** What the screen goes by after it. */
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

/** For the parent's copy. */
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
