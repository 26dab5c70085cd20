import { randomBytes, randomUUID } from "node:crypto";
import type { User } from "../state/model";
import { createTag } from "./tags";

/** For share links, in which a "-" ends the key: so it holds none. */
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
    // Whoever runs this backend makes the app, and may open the makers' menu with a shake.
    plioAffiliation: "EMPLOYEE",
    gems: 0,
    displayNameUpdatedAt: null,
    avatarUpdatedAt: null,
    onboardingAvatarSet: false,
    invite3FriendsChallengeStartedAt: null,
    ...given,
  };
};
