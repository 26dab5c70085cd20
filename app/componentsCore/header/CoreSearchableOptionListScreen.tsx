/*
 * Shows a searchable list of options of which one is selected, and reports a new choice after a
 * short delay. A tap sets `tappedKey`, which moves the checkmark at once, and an effect starts the
 * timer that calls `onSelectItem`. The sections pass through a search prepared once and then run
 * for each search text. The saved choice also stands in the list's header, above the results.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useMemo, useState } from "react";
import { SectionList, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioText } from "@/components/PlioText";
import { useNavHeaderSearch } from "./useNavHeaderSearch";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreIcon } from "@/components/icons/CoreIcon";
import {
  optionsByKey,
  searchableSections,
  type OptionItem,
  type OptionSection,
} from "@/components/lists/optionSections";
import { TouchableOpacity } from "@/components/touch/touchables";

/**
 * In milliseconds, counted from the last tap.
 */
const COMMIT_DELAY = 400;

type ItemComponentProps = { item: OptionItem; selected: boolean; onPress: (key: string) => void };

export const ItemComponent = ({ item, selected, onPress }: ItemComponentProps) => (
  <TouchableOpacity
    accessibilityRole="radio"
    aria-checked={selected}
    onPress={() => onPress(item.key)}
    style={styles.item}
  >
    {item.art}
    <PlioText type="helperBold" color="white" customStyle={styles.itemLabel}>
      {item.label}
    </PlioText>
    {selected && <CoreIcon icon="checkmark" color="turquoise" />}
  </TouchableOpacity>
);

type CoreSearchableOptionListScreenProps = {
  selectedItemKey?: string | null;
  /**
   * Should keep its identity between renders: a new array rebuilds the lookup and the search, and
   * restarts a pending delay.
   */
  sections: OptionSection[];
  /** Called a moment after the last tap, so that only the final choice is saved. */
  onSelectItem: (item: OptionItem) => void;
};

export const CoreSearchableOptionListScreen = ({
  selectedItemKey,
  sections,
  onSelectItem,
}: CoreSearchableOptionListScreenProps) => {
  const { searchText, listTopOffsetStyle } = useNavHeaderSearch(useNavigation());
  const { bottom } = useSafeAreaInsets();
  /** Kept apart from `selectedItemKey`, which an answer of the server may change while the list is open. */
  const [tappedKey, setTappedKey] = useState<string>();

  // Lets the effect turn a tapped key back into its item, even if a search hides that row by now.
  const items = useMemo(() => optionsByKey(sections), [sections]);
  // Undefined if nothing is selected or the key is in no section. The header then shows no row.
  const selectedItem = useMemo(
    () => sections.flatMap(({ data }) => data).find(({ key }) => key === selectedItemKey),
    [sections, selectedItemKey],
  );
  // Preparing the search is kept apart from running it, so typing repeats only the second step.
  const search = useMemo(() => searchableSections(sections, selectedItem?.key), [sections, selectedItem]);
  const visibleSections = useMemo(() => search(searchText), [search, searchText]);

  useEffect(() => {
    // With English saved, a tap on Dansk gives its item, while a tap on English gives false. It is
    // also false once the parent has saved the tapped key, so a choice is not reported again.
    const tapped = tappedKey !== undefined && tappedKey !== selectedItemKey && items.get(tappedKey);
    if (!tapped) return;
    // `onSelectItem` is a dependency of the effect, so a parent that passes a new function on each
    // render restarts the delay.
    const timer = setTimeout(() => onSelectItem(tapped), COMMIT_DELAY);
    // Runs before the next effect and on leaving the screen, so an earlier tap, or one made just
    // before leaving, is dropped.
    return () => clearTimeout(timer);
  }, [tappedKey, selectedItemKey, items, onSelectItem]);

  // After the first tap the checkmark follows `tappedKey`, and later changes of `selectedItemKey`
  // no longer move it.
  const renderItem = (item: OptionItem) => (
    <ItemComponent
      item={item}
      selected={item.key === (tappedKey ?? selectedItemKey)}
      onPress={setTappedKey}
    />
  );

  // `keyboardShouldPersistTaps` lets a tap reach a row while the search keyboard is open, instead
  // of only closing the keyboard. The bottom padding is the larger of the safe area and the usual
  // gap, not their sum.
  return (
    <SectionList
      sections={visibleSections}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => renderItem(item)}
      renderSectionHeader={({ section }) => (
        <View
          style={[
            section !== visibleSections[0] && styles.laterSection,
            section.label && styles.labelledSection,
          ]}
        >
          <PlioText type="body" color="lilac">
            {section.label}
          </PlioText>
        </View>
      )}
      ItemSeparatorComponent={ItemGap}
      ListHeaderComponent={
        <>
          <Animated.View style={listTopOffsetStyle} />
          {selectedItem && (
            <>
              {renderItem(selectedItem)}
              <View style={styles.separator} />
            </>
          )}
        </>
      }
      style={styles.list}
      contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, rel(16)) }]}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={5}
      maxToRenderPerBatch={5}
      windowSize={5}
    />
  );
};

/**
 * Defined outside the component so that its type stays the same. A function created on each render
 * would make React mount all the gaps anew.
 */
const ItemGap = () => <View style={styles.itemGap} />;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: palette.nightfall },
  content: { paddingTop: rel(16), paddingHorizontal: rel(16) },
  separator: { height: rel(1), marginVertical: rel(24), backgroundColor: palette.edge },
  laterSection: { paddingTop: rel(24) },
  labelledSection: { paddingBottom: rel(24) },
  itemGap: { height: rel(24) },
  item: {
    height: rel(64),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    paddingHorizontal: rel(16),
    borderRadius: rel(8),
    backgroundColor: palette.christalle,
  },
  itemLabel: { flex: 1 },
});
