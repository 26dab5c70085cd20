/** Every record that the server has sent, once, whoever asked for it. */
import { createFragmentRegistry, InMemoryCache } from "@apollo/client/cache";
import * as documents from "../documents.generated";
import { typePoliciesManual } from "./readRedirects";
import { typePolicies } from "./typePolicies";

/** An answer that was under way while the cache was emptied is about somebody who has signed out. */
class UserCache extends InMemoryCache {
  private timesEmptied = 0;
  private leftovers = new WeakSet<object>();

  /** Call it when a request leaves, and what it returns with the answer's data. */
  expectAnswer() {
    const before = this.timesEmptied;
    return (data: object | null | undefined) => {
      if (data && before !== this.timesEmptied) this.leftovers.add(data);
    };
  }

  override reset() {
    this.timesEmptied++;
    // A screen that stays through a sign-out follows the next user.
    return super.reset({ discardWatches: false });
  }

  override write(...[options]: Parameters<InMemoryCache["write"]>) {
    const { result } = options;
    if (typeof result === "object" && result && this.leftovers.has(result)) return undefined;
    return super.write(options);
  }
}

const fragments = Object.entries(documents).flatMap(([name, document]) =>
  name.endsWith("FragmentDoc") ? [document] : [],
);

export const makeCache = () =>
  new UserCache({
    typePolicies: { ...typePolicies, ...typePoliciesManual },
    // So that one record can be read and written through a fragment that is made of others.
    fragments: createFragmentRegistry(...fragments),
  });

export const cache = makeCache();
