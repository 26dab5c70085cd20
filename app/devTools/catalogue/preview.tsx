import { useApolloClient } from "@apollo/client/react";
import { MockedProvider } from "@apollo/client/testing/react";
import { useLayoutEffect, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { cache } from "@/graphql/cache/cache";
import { getClient, getSagaClient, setLiveClients } from "@/graphql/liveClient";
import type { Annotations } from "./runtime/catalogue";
import { defaultGqlMocks } from "./defaultGqlMocks";

/** Some components ask the server without a hook: while a story shows, they too get the client that never does. */
const KeepFromServer = ({ children }: { children: ReactNode }) => {
  const client = useApolloClient();
  useLayoutEffect(() => {
    const clients = { client: getClient(), gqlSagaClient: getSagaClient() };
    setLiveClients({ ...clients, client });
    return () => setLiveClients(clients);
  }, [client]);
  return children;
};

/** Lies around every story: it sees what the app has in its cache, and nobody else. */
export const preview: Annotations = {
  decorators: [
    (Story) => (
      <MockedProvider mocks={defaultGqlMocks} cache={cache} showWarnings={false}>
        <KeepFromServer>
          <View style={styles.story}>
            <Story />
          </View>
        </KeepFromServer>
      </MockedProvider>
    ),
  ],
};

export default preview;

const styles = StyleSheet.create({ story: { flex: 1 } });
