/** Draws components without the rest of the app, for scripts that photograph or measure them. */
import "@/platform/polyfills";
import "@/components/lists/evenLists";
import { Provider as AtomProvider } from "jotai";
import type { ReactNode } from "react";
import { AppRegistry } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider as StoreProvider } from "react-redux";
import { legacy_createStore } from "redux";
import { loadFonts } from "@/components/tokens/loadFonts";
import { store as atomStore } from "@/atoms/atomStore";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";

export const showComponents = (components: ReactNode) => {
  // This reducer answers every action with the initial state, so components may dispatch without
  // changing the picture.
  const store = legacy_createStore(() => initialState);
  // Set before anything is drawn, for code that reads the live store instead of the React context.
  setLiveStore(store);
  // Two arrows, because React Native wants a function that returns the component, not the
  // component itself.
  AppRegistry.registerComponent("components", () => () => (
    <AtomProvider store={atomStore}>
      <StoreProvider store={store}>
        <SafeAreaProvider>{components}</SafeAreaProvider>
      </StoreProvider>
    </AtomProvider>
  ));
  // Drawing waits for the fonts, so that no text is measured or photographed in a substitute.
  void loadFonts().then(() =>
    AppRegistry.runApplication("components", { rootTag: document.getElementById("root") }),
  );
};
