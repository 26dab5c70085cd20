/** The balance that the screens show, while gems are on their way into it and the server may not know them yet. */
import { rememberUser } from "@/api/userLeft";
import { updateQuery } from "@/graphql/cacheEdits";
import { GemsAndPurchasesDocument } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";

/** What landed gems have added since the start. */
let landed = 0;
let begunClaims = 0;
let openClaims = 0;

/** What the server has told of the balance. Changes only when it speaks. */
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

/** An answer from before another claim began would take that one's gems away again: it will ask by itself. */
const fetchBalance = async () => {
  const known = begunClaims;
  const client = getClient();
  const { data } = await client.query({ query: GemsAndPurchasesDocument, fetchPolicy: "no-cache" });
  if (data && known === begunClaims) client.writeQuery({ query: GemsAndPurchasesDocument, data });
};

/** For gems that start their way now. The server may have told of them since it gave them. */
export const expectGems = (gems: number, serversPart = readServersPart()) => {
  begunClaims++;
  openClaims++;
  const hasUserLeft = rememberUser();
  const isUntold = () => !hasUserLeft() && readServersPart() === serversPart;
  let isAdded = false;

  return {
    /** Adds them, unless an answer of the server has done so meanwhile. */
    land: () => {
      if (!isUntold()) return;
      isAdded = true;
      add(gems);
    },
    /** The claim has ended: a failed one takes its gems back, and after the last one the server has its say. */
    settle: async (isClaimed: boolean) => {
      openClaims--;
      if (isAdded && !isClaimed && isUntold()) add(-gems);
      if (openClaims === 0 && !hasUserLeft()) await fetchBalance().catch(() => undefined);
    },
  };
};
