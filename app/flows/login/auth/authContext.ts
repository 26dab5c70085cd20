import type { FailureReason } from "./failureReason";

export type AuthContext = {
  /** "loading" until the device has told what it remembers. */
  _loadingState: "loading" | "initial";
  /** The address that the user signs in with; after a link, the linked one. Empty for a guest. */
  email: string;
  deviceId: string;
  /** What the API gave this device, signed in or not. It outlives every sign-out. */
  deviceToken: string;
  /** Region code */
  deviceCountry: string;
  /** The device's address at the push service. */
  firebaseMessagingToken: string;
  deviceLanguageCode: string | null;
  /** The code that is being submitted. */
  verificationCode: string;
  userToken: string;
  userId?: number;
  /** The last answer of the phone's attestation service. */
  appCheckToken: string;
  /** Why the last request of each kind failed, in the server's words; empty when it did not. */
  verificationError: string;
  requestLinkEmailCodeError: string;
  requestAuthError: string;
  /** What the app goes by after the last of these requests, or after the last code. */
  failureReason: FailureReason;
  emailToLink: string;
};

export const firstAuthContext: AuthContext = {
  _loadingState: "initial",
  email: "",
  deviceId: "",
  deviceToken: "",
  deviceCountry: "",
  firebaseMessagingToken: "",
  deviceLanguageCode: null,
  verificationCode: "",
  userToken: "",
  appCheckToken: "",
  verificationError: "",
  requestLinkEmailCodeError: "",
  requestAuthError: "",
  failureReason: null,
  emailToLink: "",
};

/** Either token may be missing. */
export type AuthTokens = { deviceToken?: string | null; userToken?: string | null };
export type PushedTokens = AuthTokens & { webTransitionSuccess?: boolean };

export type AuthEvent =
  | { type: "onPrepareForAuth" }
  | { type: "onRequestAuth" }
  | { type: "onRequestEmailVerificationCode"; email: string }
  | { type: "submitCode"; code: string }
  | { type: "onVerifyGuest" }
  | ({ type: "onPushTokenReceived" } & PushedTokens)
  | { type: "onSignedIn"; userToken: string }
  | { type: "onSignedOut" }
  | { type: "onGivenUp" }
  | { type: "onDeviceDeactivated" }
  | { type: "onActivateDevice" }
  | { type: "onSignOut" }
  | { type: "onAccountDeleted" }
  | { type: "onRequestLinkEmailCode"; email: string }
  | { type: "onSubmitLinkEmailCode"; code: string }
  | { type: "onGuestSignOut" };
