import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useFriendBySelectedGroupOrId } from "../../useFriendBySelectedGroupOrId";

/** The people whose avatars the cards of a conversation show. */
export const useCardPeople = () => ({
  appUserId: useTypedSelector(({ appUser }) => appUser.id),
  ownAvatar: useCurrentUserQuery({ fetchPolicy: "cache-first" }).currentUser?.userProfileEditable?.avatar,
  friend: useFriendBySelectedGroupOrId().friend,
});
