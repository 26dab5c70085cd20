/** Every record that the server has sent, once, whoever asked for it. */
import { createFragmentRegistry, InMemoryCache } from "@apollo/client/cache";
import * as documents from "../documents.generated";
import { msgLists } from "./msgLists";
import { typePoliciesManual } from "./readRedirects";
import { typePolicies } from "./typePolicies";

class UserCache extends InMemoryCache {
  override reset() {
    // A screen that stays through a sign-out follows the next user.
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

/** The cache remembers all that it has ever read, also lists as they were before they changed. */
export const forgetOldResults = () => {
  cache.gc({ resetResultCache: true });
};
