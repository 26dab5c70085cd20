/** The page that `scripts/gallery.ts` photographs: every entry of one family, in columns as wide as the phone. */
import "@/platform/polyfills";
import { Dimensions, StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import type { GalleryEntry } from "./galleryEntry";
import { showComponents } from "./showComponents";

type Family = { gallery: GalleryEntry[] };
type Families = { (file: string): Promise<Family>; keys: () => string[] };

/** Each is built only when it is asked for, so that a broken one does not take the others along. */
const families = (
  require as unknown as { context: (folder: string, deep: boolean, files: RegExp, mode: "lazy") => Families }
).context("./gallery", false, /\.tsx$/, "lazy");

const styles = StyleSheet.create({
  sheet: { height: 1400, flexWrap: "wrap", alignContent: "flex-start" },
  entry: { width: Dimensions.get("window").width, gap: 8, padding: 16, backgroundColor: palette.nightfall },
});

const family = new URLSearchParams(window.location.search).get("family");
void families(`./${family}.tsx`).then(({ gallery }) =>
  showComponents(
    <View nativeID="ready" style={styles.sheet}>
      {gallery.map(({ name, render }) => (
        <View key={name} style={styles.entry}>
          <PlioText type="microMono" color="amethystSmoke">
            {name}
          </PlioText>
          {render()}
        </View>
      ))}
    </View>,
  ),
);
