/*
 * Works out which onboarding step comes next. The hook merges the account from the server with the
 * notification permission from the store into flags, and getOnboardingStep derives the step from
 * these alone. While the account is missing, the query is repeated.
 */
import { OnboardingFlagsDocument } from "@/graphql/documents.generated";
import { createQueryHook } from "@/graphql/createQueryHook";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useAskAgain } from "./useAskAgain";

export type OnboardingFlags = {
  /** False for older accounts, which do not go through these steps. */
  useNewOnboarding: boolean;
  nameSet: boolean;
  avatarSet: boolean;
  /**
   * Every permission status except UNDETERMINED counts as set.
   */
  notificationPermissionsSet: boolean;
};

export type OnboardingStep = "checking" | "name" | "avatar" | "notifications" | "complete";

const useOnboardingFlagsQuery = createQueryHook(OnboardingFlagsDocument, {
  data: (answer) => ({ account: answer?.currentUser?.userPrivateReadonly ?? null }),
});

/** `flags` is null until the server and the phone have answered. */
export const useOnboarding = (): { flags: OnboardingFlags | null } => {
  const { account, refetch } = useOnboardingFlagsQuery({ fetchPolicy: "cache-and-network" });
  useAskAgain(!account, refetch);
  const isChecking = useTypedSelector(({ appUser }) => appUser.isCheckingNotificationPermission);
  const permission = useTypedSelector(({ appUser }) => appUser.notificationPermissionStatus);

  // Flags from only one of the two sources could point to a wrong step, so both must be ready.
  if (!account || isChecking) return { flags: null };
  return {
    flags: {
      useNewOnboarding: Boolean(account.useNewOnboarding),
      nameSet: Boolean(account.displayNameUpdatedAt),
      avatarSet: Boolean(account.avatarUpdatedAt || account.onboardingAvatarSet),
      notificationPermissionsSet: permission !== "UNDETERMINED",
    },
  };
};

/**
 * The first unmet condition wins: with nameSet true and avatarSet false the step is "avatar",
 * whatever the permission is.
 */
export const getOnboardingStep = (flags: OnboardingFlags | null): OnboardingStep => {
  if (!flags) return "checking";
  if (!flags.useNewOnboarding) return "complete";
  if (!flags.nameSet) return "name";
  if (!flags.avatarSet) return "avatar";
  return flags.notificationPermissionsSet ? "complete" : "notifications";
};
