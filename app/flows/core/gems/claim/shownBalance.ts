/** Adds collected gems to the shown balance when they land, which may be before or after the server counts them. */
import { rememberUser } from "@/api/userLeft";
import { updateQuery } from "@/graphql/cacheEdits";
import { GemsAndPurchasesDocument } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";

/** All gems that were added here since the app's start. */
let landed = 0;
let begunClaims = 0;
let openClaims = 0;

/** The shown balance without the gems that were added here: it changes only with an answer of the server. */
export const readServersPart = () => useGemsAndPurchasesQuery.read({}).gems - landed;

const add = (gems: number) =>
  updateQuery({
    query: GemsAndPurchasesDocument,
    produceNewData: ({ currentUser }) => {
      const purse = currentUser?.userPrivateReadonly;
      if (!purse) return;
      purse.gems = (purse.gems ?? 0) + gems;
      landed += gems;
    },
  });

/** Ignores the answer if another claim has begun meanwhile, whose gems it may lack. That claim fetches it again. */
const fetchBalance = async () => {
  const known = begunClaims;
  const client = getClient();
  const { data } = await client.query({ query: GemsAndPurchasesDocument, fetchPolicy: "no-cache" });
  if (data && known === begunClaims) client.writeQuery({ query: GemsAndPurchasesDocument, data });
};

/** To be called when gems start to fly. `serversPart` is from before the server gave them. */
export const expectGems = (gems: number, serversPart = readServersPart()) => {
  begunClaims++;
  openClaims++;
  const hasUserLeft = rememberUser();
  const isUntold = () => !hasUserLeft() && readServersPart() === serversPart;
  let isAdded = false;

  return {
    /** Adds the gems, unless the server's balance has changed meanwhile and so includes them. */
    land: () => {
      if (!isUntold()) return;
      isAdded = true;
      add(gems);
    },
    /** To be called when the claim has ended. A failed one is undone. After the last one the balance is fetched. */
    settle: async (isClaimed: boolean) => {
      openClaims--;
      if (isAdded && !isClaimed && isUntold()) add(-gems);
      if (openClaims === 0 && !hasUserLeft()) await fetchBalance().catch(() => undefined);
    },
  };
};
