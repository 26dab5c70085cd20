import type { MockLink } from "@apollo/client/testing";
import { MockedProvider } from "@apollo/client/testing/react";
import { StyleSheet, View } from "react-native";
import { cache } from "@/graphql/cache/cache";
import type { Annotations } from "./runtime/catalogueTypes";

/** What the server would say to the stories. */
const defaultGqlMocks: MockLink.MockedResponse[] = [];

/** Lies around every story: it sees what the app has in its cache, and never asks the server. */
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
