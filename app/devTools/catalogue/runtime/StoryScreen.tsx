/*
 * Shows one story with its title above, and below it an optional panel and a bar of buttons. The
 * story's properties live here as state: the story reads them through the `StoryArgs` context, and
 * the open panel gets them together with `setArgs`, so an edit in a panel redraws the story.
 * `StoryGuard` receives the same object and tries a failed story again once it is replaced. Moving
 * to another story is left to the parent, through `onList` and `onTurn`.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { Pressable } from "@/components/touch/touchables";
import { skipTr } from "@/translation/tr";
import type { Annotations, ShownStory } from "./catalogueTypes";
import { StoryArgs } from "./StoryArgs";
import { StoryGuard } from "./StoryGuard";

/**
 * `isOn` only changes the colour, and marks the button of the panel that is open.
 */
const BarButton = ({
  label,
  isOn = false,
  onPress,
}: {
  label: string;
  isOn?: boolean;
  onPress: () => void;
}) => (
  <Pressable accessibilityRole="button" hitSlop={rel(8)} onPress={onPress}>
    <PlioText type="smallBold" color={isOn ? "turquoise" : "white"}>
      {skipTr(label)}
    </PlioText>
  </Pressable>
);

type StoryScreenProps = {
  story: ShownStory;
  annotations: readonly Annotations[];
  onList: () => void;
  /**
   * 1 asks for the next story and -1 for the previous one; the parent wraps around at both ends.
   */
  onTurn: (step: 1 | -1) => void;
};

export const StoryScreen = ({ story, annotations, onList, onTurn }: StoryScreenProps) => {
  const { bottom } = useSafeAreaInsets();
  // Later sources win, so a property set by the story itself replaces one from `addArgs`, such as
  // a recorded callback. Merging into a new object leaves `story.args` unchanged. The function
  // runs once per mount, which matters because `addArgs` of the actions panel also empties its
  // list of calls. The parent must therefore give each story its own `key`; otherwise the next
  // story would be drawn with the properties of the last one.
  const [args, setArgs] = useState(() =>
    Object.assign({}, ...annotations.map(({ addArgs }) => addArgs?.(story)), story.args),
  );
  // Holds the name of the open panel, or undefined if none is open. Pressing the button of the
  // open panel closes it, and at most one is open at a time.
  const [openPanel, setOpenPanel] = useState<string>();
  // Annotations without a panel, such as the preview, add nothing here. Names must differ, since
  // they serve as React keys and to find the open panel.
  const panels = annotations.flatMap(({ panel }) => panel ?? []);
  const panel = panels.find(({ name }) => name === openPanel);

  return (
    <KeyboardPadding style={styles.screen}>
      <View style={styles.heading}>
        <PlioText type="micro" color="whisper" numberOfLines={1}>
          {skipTr(story.title)}
        </PlioText>
        <PlioText type="smallBold" color="white" numberOfLines={1}>
          {skipTr(story.name)}
        </PlioText>
      </View>
      <View style={styles.story}>
        <StoryGuard args={args}>
          <StoryArgs value={args}>
            <story.Component />
          </StoryArgs>
        </StoryGuard>
      </View>
      {panel && (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.panel}
          contentContainerStyle={styles.panelContent}
        >
          {panel.render({ story, args, setArgs })}
        </ScrollView>
      )}
      <View style={[styles.bar, { paddingBottom: bottom + rel(12) }]}>
        <BarButton label="‹ Previous" onPress={() => onTurn(-1)} />
        <BarButton label="All" onPress={onList} />
        {panels.map(({ name }) => (
          <BarButton
            key={name}
            label={name}
            isOn={name === openPanel}
            onPress={() => setOpenPanel(name === openPanel ? undefined : name)}
          />
        ))}
        <BarButton label="Next ›" onPress={() => onTurn(1)} />
      </View>
    </KeyboardPadding>
  );
};

/**
 * The story takes the height that is left. A panel is as high as its content up to 35% of the
 * screen, and scrolls beyond that.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Leaves room at the right for the button that closes the catalogue.
  heading: {
    height: rel(32),
    marginTop: theme.values.fullScreenTopPadding,
    paddingLeft: rel(16),
    paddingRight: rel(56),
  },
  story: { flex: 1, overflow: "hidden" },
  panel: { flexGrow: 0, maxHeight: "35%", backgroundColor: palette.edge },
  panelContent: { gap: rel(12), padding: rel(16) },
  bar: {
    flexDirection: "row",
    justifyContent: "space-between",
    paddingTop: rel(12),
    paddingHorizontal: rel(16),
  },
});
