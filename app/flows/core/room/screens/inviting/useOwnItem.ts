/*
 * Builds the list item for the current user from the id and name in the store and the avatar in
 * the profile query, which asks the server only if the cache has no answer. The item stays the
 * same object until one of the three changes.
 */
import { useMemo } from "react";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { useTypedSelector } from "@/store/useTypedSelector";
import { createOwnItem } from "./inviteListItem";

export const useOwnItem = () => {
  const id = useTypedSelector(({ appUser }) => appUser.id);
  const displayName = useTypedSelector(({ appUser }) => appUser.displayName);
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const avatar = currentUser?.userProfileEditable?.avatar;
  return useMemo(() => createOwnItem({ id, displayName, avatar }), [avatar, displayName, id]);
};
