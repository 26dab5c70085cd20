/** The page that `scripts/gallery.ts` photographs: every entry of one family, in columns as wide as the phone. */
import "@/start/polyfills";
import "@expo/metro-runtime";
import { Provider as AtomProvider } from "jotai";
import { useEffect, useState } from "react";
import { AppRegistry, Dimensions, StyleSheet, View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider as StoreProvider } from "react-redux";
import { legacy_createStore } from "redux";
import { PlioText } from "@/components/PlioText";
import { loadFonts } from "@/components/tokens/loadFonts";
import { palette } from "@/components/tokens/palette";
import { store as atomStore } from "@/store/atomStore";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import type { GalleryEntry } from "./galleryEntry";

type Family = { gallery: GalleryEntry[] };
type Families = { (file: string): Promise<Family>; keys: () => string[] };

/** Each is built only when it is asked for, so that a broken one does not take the others along. */
const families = (
  require as unknown as { context: (folder: string, deep: boolean, files: RegExp, mode: "lazy") => Families }
).context("./gallery", false, /\.tsx$/, "lazy");

const store = legacy_createStore(() => initialState);
setLiveStore(store);

const Gallery = () => {
  const [entries, setEntries] = useState<GalleryEntry[]>();
  useEffect(() => {
    const family = new URLSearchParams(window.location.search).get("family");
    void Promise.all([families(`./${family}.tsx`), loadFonts()]).then(([{ gallery }]) => setEntries(gallery));
  }, []);

  return (
    <AtomProvider store={atomStore}>
      <StoreProvider store={store}>
        <SafeAreaProvider>
          <View style={styles.sheet}>
            {entries?.map(({ name, render }) => (
              <View key={name} style={styles.entry}>
                <PlioText type="microMono" color="amethystSmoke">
                  {name}
                </PlioText>
                {render()}
              </View>
            ))}
          </View>
          {entries && <View nativeID="ready" />}
        </SafeAreaProvider>
      </StoreProvider>
    </AtomProvider>
  );
};

const styles = StyleSheet.create({
  sheet: { height: 1400, flexWrap: "wrap", alignContent: "flex-start" },
  entry: { width: Dimensions.get("window").width, gap: 8, padding: 16, backgroundColor: palette.nightfall },
});

AppRegistry.registerComponent("gallery", () => Gallery);
AppRegistry.runApplication("gallery", { rootTag: document.getElementById("root") });
