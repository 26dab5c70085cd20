import type { TypedDocumentNode } from "@apollo/client";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { client } from "./client";
import * as documents from "./documents.generated";
import { sampleVariables, startTestServer } from "./testing/testServer";

const operationsOf = (kind: string) =>
  Object.values(documents)
    .map((document) => document as TypedDocumentNode<unknown>)
    .filter(({ definitions: [node] }) => node?.kind === "OperationDefinition" && node.operation === kind);

beforeAll(() => {
  setLiveStore({ dispatch: jest.fn(), getState: () => initialState, subscribe: () => () => {} });
  startTestServer();
});

test("every query's answer can be read back from the cache as a whole", async () => {
  for (const query of operationsOf("query")) {
    const variables = sampleVariables(query);
    const { data } = await client.query({ query, variables, fetchPolicy: "network-only" });
    expect(data).toBeTruthy();
    expect(client.readQuery({ query, variables })).toEqual(data);
  }
});

test("every mutation asks for the fields that identify its records, unless it bypasses the cache", async () => {
  const refused: unknown[] = [];
  for (const mutation of operationsOf("mutation"))
    await client.mutate({ mutation, variables: sampleVariables(mutation) }).catch(() => {
      const [node] = mutation.definitions;
      refused.push(node?.kind === "OperationDefinition" && node.name?.value);
    });
  expect(refused.toSorted()).toEqual([
    "fetchAppsAndUserDetails",
    "updateAboutMe",
    "updateAllowFriendBoost",
    "updateLanguagePreferences",
  ]);
});
