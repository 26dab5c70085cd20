/** Holds each record that the server has sent once, whichever query brought it. */
import { createFragmentRegistry, InMemoryCache } from "@apollo/client/cache";
import * as documents from "../documents.generated";
import { msgLists } from "./msgLists";
import { typePoliciesManual } from "./readRedirects";
import { typePolicies } from "./typePolicies";

class UserCache extends InMemoryCache {
  override reset() {
    // A screen that stays open through a sign-out goes on with the records of the next user.
    return super.reset({ discardWatches: false });
  }
}

const fragments = Object.entries(documents).flatMap(([name, document]) =>
  name.endsWith("FragmentDoc") ? [document] : [],
);

export const makeCache = () =>
  new UserCache({
    typePolicies: { ...typePolicies, ...typePoliciesManual, ...msgLists },
    // So that one record can be read and written through a fragment that is made of others.
    fragments: createFragmentRegistry(...fragments),
  });

export const cache = makeCache();

/** Frees memory: the cache keeps every result that it has ever read, even of lists that have changed since. */
export const forgetOldResults = () => {
  cache.gc({ resetResultCache: true });
};
