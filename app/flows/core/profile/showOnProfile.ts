import { getClient } from "@/graphql/liveClient";

type Changes = Partial<{
  aboutMe: string | null;
  primaryLanguageId: number | null;
  secondaryLanguageId: number | null;
}>;

/** Writes saved changes into the cached profile, so that they show without fetching it again. */
export const showOnProfile = (userId: number | null, changes: Changes) => {
  if (userId === null) return;
  const { cache } = getClient();
  cache.modify({
    id: cache.identify({ __typename: "UserProfileEditable", userId }),
    fields: Object.fromEntries(Object.entries(changes).map(([name, value]) => [name, () => value])),
  });
};
