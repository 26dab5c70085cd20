import type { Duck } from "@/ducks/duck";
import { plainDuck } from "@/ducks/plainDuck";
import { publicPollServer } from "@/navigation/heartbeat/publicPollServer";

type AuthTokens = {
  deviceToken?: string | null;
  userToken?: string | null;
  userTokenFromPush?: string | null;
};

/** Stores the tokens that the server gave, or forgets them. A user token that is not named stays. */
export const setAuthTokens = plainDuck<AuthTokens>({
  actionRootName: "login/setAuthTokens",
  reducer: ({ persistedAcrossUpdates: stored }, { deviceToken, userToken, userTokenFromPush }) => {
    stored.deviceToken = deviceToken ?? null;
    if (userToken !== undefined) stored.userToken = userToken;
    if (userTokenFromPush !== undefined) stored.userTokenFromPush = userTokenFromPush;
  },
});

export const loginDucks: Duck[] = [setAuthTokens, publicPollServer];
