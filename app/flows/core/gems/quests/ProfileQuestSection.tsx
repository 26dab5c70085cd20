/*
 * Shows the user's active quests on the profile: one quest as a plain card, several as a
 * horizontal row, and none as a placeholder that can be dismissed. The quests come from the query,
 * and the dismissal is kept in a stored atom, so it outlasts the screen. A new active quest clears
 * the dismissal, which lets the placeholder return when the quests run out again. Both layouts
 * also keep track of which quests have been viewed, the row through its list and the single card
 * through a timer.
 */
import { useIsFocused } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useEffect, useRef } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { store } from "@/atoms/atomStore";
import { storedAtom } from "@/atoms/persistedStore";
import { rel } from "@/components/tokens/sizes";
import { Title } from "@/componentsCore/rows/Title";
import { platform } from "@/platform/platform";
import { navigate } from "@/routes/navigationService";
import { noTr, staticTr, t } from "@/translation/tr";
import { QuestCard } from "./QuestCard";
import { QuestCardPlaceholder } from "./QuestCardPlaceholder";
import { markQuestAsSeen } from "./seenQuests";
import { useQuestsQuery, type QuestRecord } from "./useQuestsQuery";
import { minimumViewTime, useViewedQuests } from "./useViewedQuests";

const questPlaceholderDismissedAtom = storedAtom("questPlaceholderDismissed", false);
/**
 * Writes to the shared store directly, so it needs no hook and can be called from effects and
 * handlers alike.
 */
const setDismissed = (isDismissed: boolean) => void store.set(questPlaceholderDismissedAtom, isDismissed);

/**
 * A lone card is not in a list that could report it as viewed, so it counts as seen after it has
 * been on a focused screen for minimumViewTime.
 */
const SingleQuest = ({ quest }: { quest: QuestRecord }) => {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => void markQuestAsSeen([quest]), minimumViewTime);
    // Leaving the screen early cancels the mark. A changed quest object also restarts the wait.
    return () => clearTimeout(timer);
  }, [isFocused, quest]);
  return <QuestCard quest={quest} userJourneyView="PrivateProfile" />;
};

/**
 * The items of this list are the quests themselves. Defined outside the component, the function
 * stays the same on each render.
 */
const itself = (quest: QuestRecord) => quest;

/**
 * The offset in showLastCard is the width of all cards with their gaps. For three quests that is 3
 * × 305 + 2 × 10 = 935 in rel units, which is further than the list can scroll, so it comes to
 * rest at its end.
 */
const QuestRow = ({ quests }: { quests: QuestRecord[] }) => {
  const list = useRef<FlatList<QuestRecord>>(null);
  const viewed = useViewedQuests(itself);
  // For Android, where the list can stop between the last two cards.
  const showLastCard = () =>
    list.current?.scrollToOffset({ offset: CARD_WIDTH * quests.length + GAP * (quests.length - 1) });
  return (
    <FlatList
      ref={list}
      horizontal
      data={quests}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <View style={styles.card}>
          <QuestCard quest={item} userJourneyView="PrivateProfile" />
        </View>
      )}
      {...viewed}
      onEndReached={platform.OS === "android" ? showLastCard : undefined}
      showsHorizontalScrollIndicator={false}
      overScrollMode="always"
      initialNumToRender={2}
      maxToRenderPerBatch={2}
      windowSize={6}
      style={styles.row}
      contentContainerStyle={styles.rowContent}
    />
  );
};

/** The open quests on the user's own profile. */
export const ProfileQuestSection = () => {
  const { quests, isKnown } = useQuestsQuery({ fetchPolicy: "cache-first" });
  // Quests whose reward is waiting or already collected do not count here, so a user with only
  // those gets the placeholder or nothing.
  const active = quests.filter(({ status }) => status === "ACTIVE");
  const [firstQuest] = active;
  const isFocused = useIsFocused();
  // Counts as dismissed until the stored value is read, so that the placeholder does not show up only to vanish.
  const isPlaceholderDismissed = useAtomValue(questPlaceholderDismissedAtom) ?? true;
  // Including the dismissal in the condition means that the flag is written only when there is
  // something to reset.
  const isPlaceholderDue = isFocused && firstQuest !== undefined && isPlaceholderDismissed;
  useEffect(() => {
    if (isPlaceholderDue) setDismissed(false);
  }, [isPlaceholderDue]);

  // An empty list proves that there are no quests only once the result is known. Until then
  // nothing is shown, not even to a user who has not dismissed the placeholder.
  if (!firstQuest && (isPlaceholderDismissed || !isKnown)) return null;
  return (
    <View style={styles.section}>
      <Title
        emoji="🎯"
        title={staticTr(t("Level up on {0}", { 0: noTr.PLIO }))}
        onPress={() => navigate("GEM_CENTER", {})}
      />
      {!firstQuest && <QuestCardPlaceholder onDismiss={() => setDismissed(true)} />}
      {firstQuest && active.length === 1 && <SingleQuest quest={firstQuest} />}
      {active.length > 1 && <QuestRow quests={active} />}
    </View>
  );
};

/**
 * Used for the card's style and for the scroll offset, as is GAP. A card width set elsewhere would
 * make the offset wrong.
 */
const CARD_WIDTH = rel(305);
const GAP = rel(10);

/**
 * The negative margin lets the row run past the section by rel(16) on both sides, and the equal
 * padding inside puts the first card back in line with the title.
 */
const styles = StyleSheet.create({
  section: { gap: rel(8), marginTop: rel(8) },
  card: { width: CARD_WIDTH },
  row: { marginHorizontal: rel(-16) },
  rowContent: { gap: GAP, paddingHorizontal: rel(16) },
});
