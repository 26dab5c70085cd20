/*
 * Draws the list of all stories, grouped under their titles, and reports the id of the pressed one
 * through `onChoose`. It keeps no state: whoever draws it decides what happens with the chosen id.
 */
import { SectionList, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { Pressable } from "@/components/touch/touchables";
import { skipTr } from "@/translation/tr";
import type { Story } from "./stories";

/**
 * A Set keeps the order of insertion, so sections appear in the order in which their titles first
 * occur. Stories titled A, B, A give section A with two stories and then B with one, even if the
 * two A stories come from different files. The "Next" button follows the ungrouped order, A, B, A.
 */
const groupByTitle = (stories: Story[]) =>
  [...new Set(stories.map(({ title }) => title))].map((title) => ({
    title,
    data: stories.filter((story) => story.title === title),
  }));

type StoryListProps = { stories: Story[]; onChoose: (storyId: string) => void };

export const StoryList = ({ stories, onChoose }: StoryListProps) => {
  // The inset is added to the padding of the content, not of the list, so rows can scroll through
  // the bottom edge while the last one can still be pulled clear of it.
  const { bottom } = useSafeAreaInsets();
  return (
    <SectionList
      style={styles.list}
      contentContainerStyle={{ paddingBottom: bottom + rel(16) }}
      sections={groupByTitle(stories)}
      keyExtractor={({ id }) => id}
      initialNumToRender={20}
      stickySectionHeadersEnabled={false}
      renderSectionHeader={({ section }) => (
        <PlioText type="bodyBold" color="white" customStyle={styles.title}>
          {skipTr(section.title)}
        </PlioText>
      )}
      renderItem={({ item }) => (
        <Pressable
          accessibilityRole="button"
          onPress={() => onChoose(item.id)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <PlioText type="body" color="whisper" numberOfLines={1}>
            {skipTr(item.name)}
          </PlioText>
        </Pressable>
      )}
    />
  );
};

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: theme.values.fullScreenTopPadding },
  // Leaves room at the right for the button that closes the catalogue.
  title: { marginTop: rel(16), marginLeft: rel(16), marginRight: rel(56) },
  row: { minHeight: rel(44), justifyContent: "center", paddingHorizontal: rel(32) },
  pressed: { backgroundColor: palette.white10 },
});
