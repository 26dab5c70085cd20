/*
 * Describes what the login machine remembers and which events it accepts, and builds its start
 * values. Most of these are fixed, but the confirmed age and the date of the first sign-in come
 * from atoms that outlive a single sign-in.
 */
import { store } from "@/atoms/atomStore";
import type { NavigationFinished } from "../machineNavigation";
import { confirmedAgeAtom, firstLoginAtAtom } from "../rememberedOnDevice";
import type { CodeEvent, CodeFields } from "../verification/verificationContext";

export type LoginContext = CodeFields & {
  /** The age that the user typed last. */
  age: number;
  /**
   * Kept apart from age, because an age that was typed may still be cancelled. Undefined while no
   * answer is known.
   */
  confirmedAge?: number;
  /** The screen that the navigator reported last. */
  routeName: string;
  requestCodeError: string;
  submitCodeError: string;
  /** The date of the first sign-in on this device. */
  firstLoginAt?: Date;
  nextFlow?: "newUser" | "enterEmail";
};

/**
 * A function and not a constant, so that both atoms are read at each call and a later start sees
 * an age that was confirmed in the meantime.
 */
export const getInitialState = (): LoginContext => ({
  age: 0,
  confirmedAge: store.get(confirmedAgeAtom),
  routeName: "LOGIN_V2",
  enteredEmail: "",
  enteredCode: "",
  invalidEmail: false,
  nextCodeAvailableAtTimestamp: undefined,
  requestCodeError: "",
  submitCodeError: "",
  firstLoginAt: store.get(firstLoginAtAtom),
  nextFlow: undefined,
});

export type OnboardingEvent = {
  type: "onOnboardingName" | "onOnboardingAvatar" | "onOnboardingNotifications" | "onOnboardingComplete";
};

/**
 * The age events carry the age, and onClientNeedsUpdate takes further fields of any name.
 */
export type LoginEvent =
  | CodeEvent
  | OnboardingEvent
  | NavigationFinished
  | { type: "loginFlowStarted" }
  | { type: "onScreenClosed" }
  | { type: "onGivenUp" }
  | { type: "startNewUser" }
  | { type: "onStartVerifyGuest" }
  | { type: "onManageAccounts" }
  | { type: "ageEntered"; age: number }
  | { type: "onConfirmYoungAge"; age: number }
  | { type: "onCancelAgeConfirmation"; age: number }
  | { type: "onActivateDevice" }
  | { type: "onSignOut" }
  | { type: "onDeviceDeactivated" }
  | { type: "onClientNeedsUpdate"; [reason: string]: unknown }
  | { type: "onHelpClosed" }
  | { type: "onSignedOut" }
  | { type: "onSignedIn" };
