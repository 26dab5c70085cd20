import type { MockLink } from "@apollo/client/testing";

/** What the server would say to the stories. */
export const defaultGqlMocks: MockLink.MockedResponse[] = [];
