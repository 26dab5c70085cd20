/** Holds each record of the server only once, even if several queries have brought it. */
import { createFragmentRegistry, InMemoryCache } from "@apollo/client/cache";
import * as documents from "../documents.generated";
import { msgLists } from "./msgLists";
import { typePoliciesManual } from "./readRedirects";
import { typePolicies } from "./typePolicies";

class UserCache extends InMemoryCache {
  override reset() {
    // Screens that stay open through a sign-out keep watching, and then show the next user's records.
    return super.reset({ discardWatches: false });
  }
}

const fragments = Object.entries(documents).flatMap(([name, document]) =>
  name.endsWith("FragmentDoc") ? [document] : [],
);

export const makeCache = () =>
  new UserCache({
    typePolicies: { ...typePolicies, ...typePoliciesManual, ...msgLists },
    // Needed to read and write a record through a fragment that includes other fragments.
    fragments: createFragmentRegistry(...fragments),
  });

export const cache = makeCache();

/** Frees memory: the cache keeps every result that it has ever read, even of lists that have changed since. */
export const forgetOldResults = () => {
  cache.gc({ resetResultCache: true });
};
