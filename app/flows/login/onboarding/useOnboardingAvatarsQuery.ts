/*
 * Gives the avatars on offer as one array per node, with nulls removed; a node without an avatar
 * stays as an empty array.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { OnboardingAvatarsDocument } from "@/graphql/documents.generated";
import { isNotNull } from "@/utils/isNotNull";

export const useOnboardingAvatarsQuery = createQueryHook(OnboardingAvatarsDocument, {
  data: (answer) => ({
    onboardingAvatars: (answer?.currentUserOnboardingAvatars?.nodes ?? []).map(({ avatar }) =>
      (avatar ?? []).filter(isNotNull),
    ),
  }),
});
