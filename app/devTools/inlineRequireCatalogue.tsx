import { Pressable, StyleSheet, Text, View } from "react-native";
import { change, dispatch } from "@/requests/request";
import { launchScreenManifest } from "@/platform/launchScreen";

/** Every component of the app for itself, for the makers. There is nothing in it yet but the way out. */
export const inlineRequireCatalogue = () => (
  <View style={styles.screen}>
    <Pressable
      accessibilityRole="button"
      onPress={() => dispatch(change("dev/setCatalogueMode", { enabled: false }))}
    >
      <Text style={styles.text}>Close the catalogue</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: launchScreenManifest.backgroundColor,
  },
  text: { color: "white", fontSize: 17 },
});
