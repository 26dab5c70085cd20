import { randomBytes, randomUUID } from "node:crypto";
import type { User } from "../state/model";
import { createTag } from "./tags";

/** For share links, where a "-" marks the end of the key. */
export const createLinkKey = () => randomBytes(8).toString("hex");

export const makeUser = (given: Partial<User> & Pick<User, "id" | "useNewOnboarding">): User => {
  const now = new Date().toISOString();
  return {
    createdAt: now,
    lastSeenAt: now,
    isResident: false,
    activeDeviceId: null,
    guestOfDeviceId: null,
    linkKey: createLinkKey(),
    displayName: null,
    avatar: [],
    aboutMe: null,
    countryId: null,
    interestIds: [],
    primaryLanguageId: null,
    secondaryLanguageId: null,
    isLanguageOnboardingCompleted: false,
    friendBoost: "UNDETERMINED",
    finishedAvatarV2Onboarding: false,
    attemptedSendFriendLink: false,
    email: null,
    privacyId: randomUUID(),
    userTag: createTag(),
    // Everybody on this backend counts as a maker of the app, and can open the makers' menu by shaking the phone.
    plioAffiliation: "EMPLOYEE",
    gems: 0,
    displayNameUpdatedAt: null,
    avatarUpdatedAt: null,
    onboardingAvatarSet: false,
    invite3FriendsChallengeStartedAt: null,
    ...given,
  };
};
