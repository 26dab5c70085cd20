/*
 * Supplies gallery entries that show the moving parts and graphics of the app next to each other.
 * Each entry pairs a name with a render function, so its elements are created only when render is
 * called. The entries share the styles below and hold no state.
 */
import { StyleSheet, View } from "react-native";
import { LoadingIndicatorDeprecated } from "@/components/LoadingIndicatorDeprecated";
import { CoreAnimatedLiveBackground } from "@/components/icons/CoreAnimatedLiveBackground";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { CoreRotating } from "@/components/icons/CoreRotating";
import { Graphic, type GraphicName } from "@/components/icons/Graphic";
import { ProcessingSpinner } from "@/componentsCore/ProcessingSpinner";
import type { GalleryEntry } from "../galleryEntry";

/**
 * The type rejects a misspelled name but does not ask for a complete list, so a new graphic has to
 * be added here by hand.
 */
const graphics: GraphicName[] = ["cake", "gamingKids", "matrix", "sadKids", "threeKids", "wifi"];

/**
 * Both boxes clip their content, or the background would show square corners. The small one has a
 * radius of 10 at a height of 20, which makes its ends half circles.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12 },
  wide: { height: 56, borderRadius: 12, overflow: "hidden", justifyContent: "center" },
  small: { height: 20, width: 60, borderRadius: 10, overflow: "hidden", justifyContent: "center" },
});

export const gallery: GalleryEntry[] = [
  {
    name: "ProcessingSpinner, twice; LoadingIndicatorDeprecated; CoreRotating",
    // ProcessingSpinner stands here twice so that two of them run at the same time.
    render: () => (
      <View style={styles.line}>
        <ProcessingSpinner />
        <ProcessingSpinner />
        <LoadingIndicatorDeprecated />
        <CoreRotating turnDuration={1000} direction="counterclockwise">
          <CoreIcon icon="star" />
        </CoreRotating>
      </View>
    ),
  },
  {
    name: "CoreAnimatedLiveBackground: big, half transparent, small",
    render: () => (
      <>
        <View style={styles.wide}>
          <CoreAnimatedLiveBackground big />
        </View>
        <View style={styles.wide}>
          <CoreAnimatedLiveBackground big semiTransparent />
        </View>
        <View style={styles.small}>
          <CoreAnimatedLiveBackground />
        </View>
      </>
    ),
  },
  {
    name: "Graphic",
    render: () => (
      <View style={styles.line}>
        {graphics.map((name) => (
          <Graphic key={name} name={name} style={{ width: 130, height: 130 }} />
        ))}
      </View>
    ),
  },
  { name: "Graphic in its own size", render: () => <Graphic name="wifi" /> },
];
