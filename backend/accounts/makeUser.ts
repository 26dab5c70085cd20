import { randomBytes, randomInt, randomUUID } from "node:crypto";
import type { User } from "../state/model";

/** The characters that phones let people type as a tag. */
const TAG_LETTERS = "02689BCDGJLOPQRUVYZ";

export const createTag = () =>
  Array.from({ length: 8 }, () => TAG_LETTERS[randomInt(TAG_LETTERS.length)]).join("");

/** Keys stand in share links, whose form keeps "-" for what follows the key. */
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
