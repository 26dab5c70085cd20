/*
 * Lets the user pick interests, either by category tab or by searching. The trimmed search text
 * decides which: with text there is a list in sections and a button to request the wanted
 * interest, without it the tabs and the groups of the current one. Both lists draw their rows with
 * `GroupOfInterests`, whose pills call `toggle`. The choice is not kept in local state: it is read
 * from the query, and each press sends an update.
 */
import { useNavigation } from "@react-navigation/native";
import { useMemo, useState } from "react";
import { FlatList, SectionList, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { useNavHeaderSearch } from "@/componentsCore/header/useNavHeaderSearch";
import { navigate } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { useValueRef } from "@/utils/useValueRef";
import {
  getInterestCategoryTitles,
  interestCategoryColors,
  interestCategoryIcons,
} from "../../interests/interestCategories";
import { getInterestData } from "../../interests/interestData";
import { useChosenInterestsQuery } from "../../interests/useChosenInterestsQuery";
import { useUpdateInterestsMutation } from "../../interests/useUpdateInterestsMutation";
import { CategoryTab } from "./CategoryTab";
import { CategoryTabs, type TabKey } from "./CategoryTabs";
import { groupsOfCategory, groupsOfChosen, searchInterests, type InterestGroup } from "./chooserItems";
import { GroupOfInterests } from "./GroupOfInterests";

/**
 * Hands out the ref and not the function in it. The pills look up `toggle.current` only when
 * pressed.
 */
const useToggleInterest = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { data, chosenInterestIdSet } = useChosenInterestsQuery({ userId, fetchPolicy: "cache-first" });
  const { updateInterests } = useUpdateInterestsMutation({});

  const toggle = useValueRef((interestId: number) => {
    // Until the earlier choice is loaded (`data`), saving would delete it.
    if (!userId || !data) return;
    // The mutation gets the complete list of ids, not just the change. With 3 and 7 chosen,
    // pressing 7 sends [3], and pressing 9 sends [3, 7, 9].
    const others = [...chosenInterestIdSet].filter((id) => id !== interestId);
    const interestIds = chosenInterestIdSet.has(interestId) ? others : [...others, interestId];
    updateInterests({ userId, interestIds });
  });
  return { toggle, chosenInterestIdSet };
};

/**
 * Shared by both lists. The numbers are small because a row is not one pill but a group: in a
 * category or a search, two rows can already hold 100 interests.
 */
const listProps = {
  initialNumToRender: 2,
  maxToRenderPerBatch: 2,
  windowSize: 4,
  removeClippedSubviews: canUseRemoveClippedSubviews,
  showsVerticalScrollIndicator: false,
  keyboardShouldPersistTaps: "handled",
  // The first interest stands for its group. The “Chosen” tab has one empty group when nothing is
  // chosen, and its key becomes "undefined", which cannot clash because it is the only row.
  keyExtractor: (group: InterestGroup) => String(group[0]?.id),
} as const;

export const ChooseInterestsScreen = () => {
  const { focusInterestId } = useParams("CHOOSE_INTERESTS");
  const { searchText, resetSearch, listTopOffsetStyle } = useNavHeaderSearch(useNavigation());
  const { bottom } = useSafeAreaInsets();
  // The function itself is passed, so React calls it on the first render only. The memos below
  // then depend on a catalog that stays the same object.
  const [catalog] = useState(getInterestData);
  // Opens the category of the interest that the route asks for, or ACTIVITIES if the catalog has
  // no such interest. It only sets the start: a later change of the param does not switch the tab.
  const [tab, setTab] = useState<TabKey>(() => catalog.byId[focusInterestId ?? 0]?.category ?? "ACTIVITIES");
  const { toggle, chosenInterestIdSet: chosen } = useToggleInterest();

  // Depends on `chosen` as well, so an interest that is no longer chosen leaves the “Chosen” tab
  // as soon as the set changes.
  const groups = useMemo(
    () => (tab === "CHOSEN" ? groupsOfChosen(catalog, chosen) : groupsOfCategory(catalog, tab)),
    [catalog, tab, chosen],
  );
  const sections = useMemo(() => searchInterests(catalog, searchText), [catalog, searchText]);
  // A search of spaces alone counts as none, so the tabs stay. This trimmed text is also what the
  // user sees and requests.
  const wanted = searchText.trim();
  const titles = getInterestCategoryTitles();

  // Made anew on each render, with the current `chosen` in it. In a search this is what updates
  // the pills, because `sections` do not change with the choice.
  const renderGroup = ({ item }: { item: InterestGroup }) => (
    <GroupOfInterests group={item} chosen={chosen} toggle={toggle} />
  );
  const requestInterest = () => {
    navigate("REQUEST_INTEREST_CHOOSE_CATEGORY", { interestText: wanted });
    // The wanted text is already in the route's params, so emptying the search a frame later does
    // not affect the request.
    requestAnimationFrame(resetSearch);
  };

  // `key={tab}` mounts a new FlatList for every tab, so each starts at its top and not at the
  // scroll position of the one before. The bottom padding is the larger of the safe area and the
  // usual space: an inset of 34 wins over 24, and an inset of 0 leaves 24.
  return (
    <KeyboardPadding style={styles.screen}>
      <Animated.View style={listTopOffsetStyle} />
      {wanted ? (
        <>
          <SectionList
            {...listProps}
            sections={sections}
            renderItem={renderGroup}
            renderSectionHeader={({ section: { key } }) => (
              <View style={styles.sectionHeading}>
                <CategoryTab
                  selected
                  label={titles[key]}
                  color={interestCategoryColors[key]}
                  icon={interestCategoryIcons[key]}
                />
              </View>
            )}
            stickySectionHeadersEnabled={false}
            ListEmptyComponent={
              <PlioText type="body" color="white" align="center" customStyle={styles.nothing}>
                {staticTr(t("No results for “{0}” 🤔", { 0: wanted }))}
              </PlioText>
            }
          />
          <View style={[styles.request, { paddingBottom: Math.max(bottom, rel(24)) }]}>
            <CoreButtonPrimary
              variant="cta"
              label={staticTr(t("Request “{0}”", { 0: wanted }))}
              onPress={requestInterest}
            />
          </View>
        </>
      ) : (
        <>
          <CategoryTabs chosenCount={chosen.size} selectedCategory={tab} setSelectedCategory={setTab} />
          <FlatList
            {...listProps}
            key={tab}
            data={groups}
            renderItem={renderGroup}
            // Room for the touch areas of the first line, which reach above it.
            contentContainerStyle={{ paddingTop: rel(4), paddingBottom: Math.max(bottom, rel(24)) }}
          />
        </>
      )}
    </KeyboardPadding>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  sectionHeading: { paddingHorizontal: rel(16), paddingTop: rel(16), paddingBottom: rel(8) },
  nothing: { padding: rel(24) },
  request: { paddingTop: rel(16), paddingHorizontal: rel(16) },
});
