/**
 * The GraphQL clients, for all code outside of components. `client.ts` makes them and hands them in here, because it
 * imports some of that code itself.
 */
import type { ApolloClient } from "@apollo/client";

type LiveClients = { client: ApolloClient; gqlSagaClient: ApolloClient };

let live: LiveClients | null = null;

export const setLiveClients = (clients: LiveClients | null) => {
  live = clients;
};

const getLiveClients = (): LiveClients => {
  if (!live) throw new Error("The GraphQL clients are used before they were made");
  return live;
};

/** The client of the screens. */
export const getClient = () => getLiveClients().client;

/** The client of the background workers. */
export const getSagaClient = () => getLiveClients().gqlSagaClient;
