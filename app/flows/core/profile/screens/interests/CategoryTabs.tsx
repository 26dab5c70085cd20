/*
 * Shows a horizontal strip of tabs, first the chosen interests and then the categories in their
 * fixed order. The parent owns the selection and gets each press through `setSelectedCategory`.
 * Every tab reports its measured width to `useFirstScroll`, which uses them to bring the initially
 * selected tab into view.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import type { InterestCategory } from "@/referenceData/enums.generated";
import { staticTr, t } from "@/translation/tr";
import {
  getInterestCategoryTitles,
  interestCategoryColors,
  interestCategoryIcons,
  orderedInterestCategories,
} from "../../interests/interestCategories";
import { CategoryTab } from "./CategoryTab";

export type TabKey = InterestCategory | "CHOSEN";

/**
 * The order on screen and the order in which widths are added up, so both must use this one list.
 */
const tabKeys: readonly TabKey[] = ["CHOSEN", ...orderedInterestCategories];
/**
 * Used for the layout and for the scroll position alike. With two different values the sum would
 * drift further off with each tab.
 */
const GAP = rel(4);

type CategoryTabsProps = {
  chosenCount: number;
  selectedCategory: TabKey;
  setSelectedCategory: (key: TabKey) => void;
};

/** Scrolls once to the selected tab, when the widths of all tabs are known. The tab before it stays in view. */
const useFirstScroll = (selected: TabKey) => {
  const strip = useRef<ScrollView>(null);
  // Keyed by tab, so a tab that is laid out twice replaces its width and is not counted double.
  const widths = useRef(new Map<TabKey, number>());
  // It is never set back, so later presses or changed widths do not move the strip under the
  // user's finger.
  const isDone = useRef(false);
  const report = (key: TabKey, width: number) => {
    widths.current.set(key, width);
    if (isDone.current || widths.current.size < tabKeys.length) return;
    isDone.current = true;
    // With the selected tab at index 3, this takes tabs 0 and 1. If they are 100 and 80 wide and
    // the gap is 4, x is 100 + 4 + 80 + 4 = 188, and tab 2 stays visible in front. For index 0 or
    // 1 the list is empty and x is 0.
    const before = tabKeys.slice(0, Math.max(0, tabKeys.indexOf(selected) - 1));
    const x = before.reduce((sum, each) => sum + widths.current.get(each)! + GAP, 0);
    strip.current?.scrollTo({ x, animated: true });
  };
  return { strip, report };
};

export const CategoryTabs = ({ chosenCount, selectedCategory, setSelectedCategory }: CategoryTabsProps) => {
  const titles = getInterestCategoryTitles();
  const { strip, report } = useFirstScroll(selectedCategory);
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {tabKeys.map((key) => {
        const look =
          key === "CHOSEN"
            ? {
                label: staticTr(t("Chosen ({0})", { 0: chosenCount })),
                color: palette.purpleHeart,
                selectedTextColor: "white" as const,
              }
            : { label: titles[key], color: interestCategoryColors[key], icon: interestCategoryIcons[key] };
        return (
          <CategoryTab
            key={key}
            {...look}
            selected={key === selectedCategory}
            onPress={() => setSelectedCategory(key)}
            onLayout={({ nativeEvent }) => report(key, nativeEvent.layout.width)}
          />
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  content: { gap: GAP, paddingHorizontal: rel(16), paddingTop: rel(16), paddingBottom: rel(12) },
});
