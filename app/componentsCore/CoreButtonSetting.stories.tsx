/*
 * Shows the settings tile in the component catalogue: alone, disabled, and in rows of two and
 * three. The fuller rows mix short and long labels, which puts the tile's equal widths and
 * shrinking single-line text to the test.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { skipTr } from "@/translation/tr";
import { CoreButtonSetting } from "./CoreButtonSetting";
import { doNothing, StoryColumn } from "./StoryColumn";

export default { title: "CoreButtonSetting" };

/**
 * The column stacks its children, so tiles that belong side by side need this row around them.
 * They then share its width between them.
 */
const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

const render = () => (
  <StoryColumn>
    <Line>
      <CoreButtonSetting icon="invite" label={skipTr("Normal")} onPress={doNothing} />
    </Line>
    <Line>
      <CoreButtonSetting icon="invite" label={skipTr("Disabled")} onPress={doNothing} disabled />
    </Line>
    <Line>
      <CoreButtonSetting icon="invite" label={skipTr("Row of buttons")} onPress={doNothing} />
      <CoreButtonSetting icon="edit" label={skipTr("Short")} onPress={doNothing} />
    </Line>
    <Line>
      <CoreButtonSetting icon="invite" label={skipTr("Row of buttons")} onPress={doNothing} />
      <CoreButtonSetting icon="edit" label={skipTr("Short")} onPress={doNothing} />
      <CoreButtonSetting
        icon="close"
        label={skipTr("Very long title of the button")}
        onPress={doNothing}
        disabled
      />
    </Line>
  </StoryColumn>
);

/**
 * Both stories use the same `render`, so a change to it shows in each.
 */
export const All = { render };
export const AllNew = { render };

const styles = StyleSheet.create({ line: { flexDirection: "row", gap: rel(16) } });
