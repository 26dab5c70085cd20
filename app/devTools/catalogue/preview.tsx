import type { MockLink } from "@apollo/client/testing";
import { MockedProvider } from "@apollo/client/testing/react";
import { StyleSheet, View } from "react-native";
import { cache } from "@/graphql/cache/cache";
import type { Annotations } from "./runtime/catalogueTypes";

const defaultGqlMocks: MockLink.MockedResponse[] = [];

/** Wraps every story. Queries of stories are answered from the app's cache, and never reach the server. */
export const preview: Annotations = {
  decorators: [
    (Story) => (
      <MockedProvider mocks={defaultGqlMocks} cache={cache} showWarnings={false}>
        <View style={styles.story}>
          <Story />
        </View>
      </MockedProvider>
    ),
  ],
};

export default preview;

const styles = StyleSheet.create({ story: { flex: 1 } });
