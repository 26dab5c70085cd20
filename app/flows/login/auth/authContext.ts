import type { FailureReason } from "./failureReason";

export type AuthContext = {
  /** "loading" until the stored context has been read from the device. */
  _loadingState: "loading" | "initial";
  /** The address with which the user signs in, or which a guest has linked. Empty for other guests. */
  email: string;
  deviceId: string;
  /** Identifies this device to the API, also when nobody is signed in. A sign-out keeps it. */
  deviceToken: string;
  deviceCountry: string;
  firebaseMessagingToken: string;
  deviceLanguageCode: string | null;
  verificationCode: string;
  userToken: string;
  userId?: number;
  /** The last token of the phone's attestation service, which proves that the app is genuine. */
  appCheckToken: string;
  /** The error texts of the last request of each kind. Empty if it has not failed. */
  verificationError: string;
  requestLinkEmailCodeError: string;
  requestAuthError: string;
  /** Why the latest of these requests, or the latest code, has failed. The app decides by it what to show. */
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
