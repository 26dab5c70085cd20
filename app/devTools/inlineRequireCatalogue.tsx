/*
 * Shows the component catalogue on a full screen with its own safe area and gesture roots, and
 * lays a close button over it. Pressing the button dispatches the change that turns catalogue mode
 * off.
 */
import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { change, dispatch } from "@/requests/request";
import { skipTr } from "@/translation/tr";

const close = () => dispatch(change("dev/setCatalogueMode", { enabled: false }));

/** The component catalogue, which is loaded only when it is first opened. */
export const inlineRequireCatalogue = () => {
  // A `require` inside the function delays loading the screen until the first call. Later calls
  // get the same component from the module cache, so drawing again does not remount the screen.
  const { CatalogueScreen }: { CatalogueScreen: ComponentType } = require("./catalogue/CatalogueScreen");
  // The initial metrics give the first frame its insets without waiting for a measurement.
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.screen}>
      <GestureHandlerRootView style={styles.screen}>
        <CatalogueScreen />
        <View style={styles.close}>
          <CoreButtonIcon
            variant="danger"
            icon="close"
            accessibilityLabel={skipTr("Close the catalogue")}
            size={rel(24)}
            onPress={close}
          />
        </View>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
};

/**
 * `close` is absolute and drawn after the catalogue, so it lies on top and takes no room from it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.plum },
  close: { position: "absolute", top: theme.values.fullScreenTopPadding, right: rel(16) },
});
