/*
 * Lays out the whole icon set on one catalogue page. Two tinted samples come first, then each icon
 * at its default size, then each again at `rel(12)`. The names are the keys of `icons`, so a new
 * icon joins both groups by itself.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { icons, type IconName } from "@/components/icons/icons";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

export default { title: "CoreIcon" };

const names = Object.keys(icons) as IconName[];

/**
 * The dashed border makes the icon's own box visible, so uneven padding or a wrong size stands
 * out.
 */
const Framed = (props: ComponentProps<typeof CoreIcon>) => (
  <View style={styles.frame}>
    <CoreIcon {...props} />
  </View>
);

export const All = {
  name: "all",
  // `lineBreak` is as wide as the container, so it forces the icons after it onto a new line of
  // the wrapping row.
  render: () => (
    <View style={styles.icons}>
      <Framed icon="mute" color="limegreen" />
      <Framed icon="mute" color="red" />
      <View style={styles.lineBreak} />
      {names.map((icon) => (
        <Framed key={icon} icon={icon} />
      ))}
      <View style={styles.lineBreak} />
      {names.map((icon) => (
        <Framed key={icon} icon={icon} size={rel(12)} />
      ))}
    </View>
  ),
};

const styles = StyleSheet.create({
  icons: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignContent: "flex-start",
    paddingHorizontal: rel(16),
    paddingTop: rel(16),
    backgroundColor: palette.nightfall,
  },
  frame: { margin: rel(4), borderWidth: 0.5, borderStyle: "dashed", borderColor: palette.red },
  lineBreak: { width: "100%", height: rel(16) },
});
