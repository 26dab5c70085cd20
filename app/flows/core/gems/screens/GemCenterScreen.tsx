/*
 * Shows the header above one animated list that holds the promo, the section titles and the quest
 * cards. The quests from the cache become flat rows in `getGemCenterItems`, `Item` draws a row by
 * its type, and `getGapAbove` spaces it by the row before it. The list also reports which rows are
 * visible; `toQuest` picks the quests out of them, so that they can be marked as seen.
 */
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { FadeIn, FadeOut, LinearTransition } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GradientView } from "@/components/GradientView";
import { createAnimatedList } from "@/components/lists/createAnimatedList";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { QuestCard } from "../quests/QuestCard";
import { QuestCardPlaceholder } from "../quests/QuestCardPlaceholder";
import { useQuestsQuery } from "../quests/useQuestsQuery";
import { useViewedQuests } from "../quests/useViewedQuests";
import { getGemCenterItems, getGapAbove, type GemCenterItem } from "./gemCenterItems";
import { Header } from "./Header";
import { InviteFriendsPromo } from "./InviteFriendsPromo";

/**
 * Rows that fade and rows that move to a new place take the same 250 milliseconds.
 */
const DURATION = 250;

/**
 * Made once, outside the component: a new component type on every render would make React mount
 * the list afresh and lose its scroll position.
 */
const AnimatedList = createAnimatedList({
  entering: FadeIn.duration(DURATION),
  exiting: FadeOut.duration(DURATION),
  layout: LinearTransition.duration(DURATION),
});

type SectionTitleProps = { title: string; highlighted: boolean };

/**
 * The two lines share the width that the title leaves, which keeps the title in the middle.
 * `highlighted` colours the title and not the lines.
 */
const SectionTitle = ({ title, highlighted }: SectionTitleProps) => (
  <View style={styles.title}>
    <View style={styles.titleLine} />
    <PlioText type="bodyBold" color={highlighted ? "goldenPoppy" : "white"}>
      {title}
    </PlioText>
    <View style={styles.titleLine} />
  </View>
);

const Item = ({ item }: { item: GemCenterItem }) => {
  switch (item.type) {
    case "InviteFriendsPromo":
      return <InviteFriendsPromo />;
    case "SectionTitle":
      return <SectionTitle title={item.title} highlighted={item.highlighted} />;
    case "QuestCard":
      return <QuestCard quest={item.quest} userJourneyView="GemCenter" />;
    case "QuestCardPlaceholder":
      return <QuestCardPlaceholder />;
  }
};

/**
 * Defined outside the screen because `useViewedQuests` has it among the dependencies of its
 * effect. An inline function would be new on each render and run the effect again.
 */
const toQuest = (item: GemCenterItem) => (item.type === "QuestCard" ? item.quest : undefined);

/** Shows the user's gems, and the ways to earn more. */
export const GemCenterScreen = () => {
  const { quests, isKnown, refresh, refreshing } = useQuestsQuery({ fetchPolicy: "cache-first" });
  // Keeps the same array until the quests or `isKnown` change, so other renders hand the list
  // unchanged data.
  const items = useMemo(() => getGemCenterItems(quests, isKnown), [quests, isKnown]);
  const viewed = useViewedQuests(toQuest);
  const { bottom } = useSafeAreaInsets();
  // A failed refresh is swallowed here; without the `catch` it would be an unhandled rejection.
  const onRefresh = () => void refresh().catch(() => undefined);

  // The first row has no row above it, as `items[-1]` is undefined, and so gets no gap. The
  // padding at the end is the larger of the safe area and `rel(24)`: with an inset of 0 it is
  // still `rel(24)`.
  return (
    <View style={styles.screen}>
      <Header />
      <GradientView gradient={palette.gradientDeepPurple} style={styles.screen}>
        <AnimatedList
          data={items}
          keyExtractor={({ key }) => key}
          renderItem={({ item, index }) => (
            <View style={{ marginTop: getGapAbove(item, items[index - 1]) }}>
              <Item item={item} />
            </View>
          )}
          {...viewed}
          refreshControl={<RefreshControl {...refreshControlProps(onRefresh, refreshing, rel(16))} />}
          showsVerticalScrollIndicator={false}
          overScrollMode="always"
          initialNumToRender={6}
          maxToRenderPerBatch={2}
          windowSize={10}
          style={styles.screen}
          contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, rel(24)) }]}
        />
      </GradientView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingTop: rel(16), paddingHorizontal: rel(16) },
  title: { flexDirection: "row", alignItems: "center", gap: rel(12) },
  titleLine: { flex: 1, height: 1, backgroundColor: palette.white30 },
});
