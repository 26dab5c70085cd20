import { getClient } from "@/graphql/liveClient";

type Changes = Partial<{
  aboutMe: string | null;
  primaryLanguageId: number | null;
  secondaryLanguageId: number | null;
}>;

/** What a duck has saved shows on the user's profile at once, not only with the next answer for it. */
export const showOnProfile = (userId: number | null, changes: Changes) => {
  if (userId === null) return;
  const { cache } = getClient();
  cache.modify({
    id: cache.identify({ __typename: "UserProfileEditable", userId }),
    fields: Object.fromEntries(Object.entries(changes).map(([name, value]) => [name, () => value])),
  });
};
