/*
 * Draws the invite screen: a header, then one list that holds both sections, with their headings
 * as ordinary cells. The items go through the debouncing hook, which splits them and holds back
 * changes of order. Its `hasJustMoved` goes on to the actions, which ignore presses on invite
 * buttons right after a move. The pending actions come back by row key and set the badge and the
 * disabled state of each row. In landscape the header stands in a column of its own beside the
 * list.
 */
import { useAtomValue } from "jotai";
import type { ReactNode } from "react";
import { FlatList, ScrollView, StyleSheet, View } from "react-native";
import { Easing, FadeInLeft, FadeOutLeft, LinearTransition } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { createAnimatedList } from "@/components/lists/createAnimatedList";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { ROOM_HEADER_LANDSCAPE_WIDTH } from "@/components/orientation/roomHeaderSizes";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreUserListSectionHeader } from "@/componentsCore/rows/CoreUserListSectionHeader";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { platform } from "@/platform/platform";
import { staticTr, t } from "@/translation/tr";
import type { InviteListItem } from "../inviteListItem";
import { GroupRow } from "./GroupRow";
import { InviteFriendRow } from "./InviteFriendRow";
import { inviteListHeaderWidthLandscape, useInviteListTop } from "./inviteListLayout";
import { LockLine } from "./LockLine";
import { useInviteActions } from "./useInviteActions";
import { useInviteListDebouncedSections } from "./useInviteListDebouncedSections";

type InviteListProps = {
  /** The title above people who can still be invited. */
  mainSectionTitle: string;
  /** The group whose members are listed. */
  groupId?: number;
  showRoomLockControl?: boolean;
  header: ReactNode;
  items: InviteListItem[];
  /**
   * A rejection is swallowed by the list, so the caller has to report a failed refresh itself if
   * the user should know.
   */
  refresh: () => Promise<unknown>;
  /**
   * The caller controls the spinner, which does not follow the promise of `refresh`.
   */
  refreshing: boolean;
};

/** The heading of a section. */
type SectionTop = { key: "invited" | "others"; title: string; line: ReactNode };

/**
 * Created once, outside the component: a new component type on each render would mount the whole
 * list again. The movement takes 500 ms, so it ends within the second in which invite buttons
 * ignore presses.
 */
const MovingList = createAnimatedList({
  layout: LinearTransition.duration(500).easing(Easing.inOut(Easing.cubic)),
  entering: FadeInLeft.duration(250),
  exiting: FadeOutLeft.duration(250),
});

const Explanation = ({ children }: { children: string }) => {
  // In landscape the columns have their own padding, so the text needs margins only in portrait.
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  return (
    <PlioText
      type="small"
      color="nobel"
      customStyle={[styles.explanation, !isLandscape && styles.explanationMargins]}
    >
      {children}
    </PlioText>
  );
};

/** Lists people who are invited already, and those who can be. */
export const InviteList = ({
  mainSectionTitle,
  groupId,
  showRoomLockControl = false,
  header,
  items,
  refresh,
  refreshing,
}: InviteListProps) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { bottom } = useSafeAreaInsets();
  const top = useInviteListTop();
  // Both lists get the same props. If the flag changes while the screen is open, React mounts a
  // new list and the scroll position is lost.
  const List = useDynamicFlags().dynamicFlags.animatedInviteList ? MovingList : FlatList;
  const { invited, others, hasJustMoved } = useInviteListDebouncedSections(items);
  const { pendingActions, actions } = useInviteActions({ groupId, hasJustMoved });

  // Either the text or `false`, which React renders as nothing.
  const noInvitees = invited.length === 0 && (
    <Explanation>{staticTr(t("Invitees are shown here until they join the room"))}</Explanation>
  );
  // The lock line has priority: where it is shown, an empty section gets no explanation.
  const invitedTop: SectionTop = {
    key: "invited",
    title: staticTr(t("Invited")),
    line: showRoomLockControl ? <LockLine /> : noInvitees,
  };
  const othersTop: SectionTop = {
    key: "others",
    title: mainSectionTitle,
    line: others.length === 0 && <Explanation>{staticTr(t("No one left to invite"))}</Explanation>,
  };

  const renderRow = ({ item }: { item: SectionTop | InviteListItem }) => {
    // Only headings have a `line`. The test is for the key and not its value, because `line` is
    // `false` when there is nothing to show under the title.
    if ("line" in item)
      return (
        <View style={item.key === "others" && styles.nextSection}>
          <CoreUserListSectionHeader title={item.title} />
          {item.line}
        </View>
      );
    // The key has to be the one under which the action was started. For a person with id 5 a
    // reminder uses "user-5", so the item must have that key too, or the row would not show that
    // it was sent.
    const row = { pendingAction: pendingActions[item.key], actions };
    return item.type === "group" ? (
      <GroupRow {...row} item={item} />
    ) : (
      <InviteFriendRow {...row} item={item} groupId={groupId} />
    );
  };

  // Both headings are in the data even when their sections are empty. With one person invited and
  // two others the list has five cells: heading, row, heading, row, row. Keys must be unique
  // across both sections, since they share one list.
  return (
    <View style={[styles.screen, { paddingTop: top }, isLandscape && styles.columns]}>
      {isLandscape && (
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={styles.headerColumn}
          contentContainerStyle={styles.headerInColumn}
        >
          {header}
        </ScrollView>
      )}
      <List
        data={[invitedTop, ...invited, othersTop, ...others]}
        renderItem={renderRow}
        keyExtractor={({ key }) => key}
        ListHeaderComponent={isLandscape ? null : <View style={styles.header}>{header}</View>}
        initialNumToRender={10}
        maxToRenderPerBatch={10}
        windowSize={10}
        removeClippedSubviews={canUseRemoveClippedSubviews}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={[styles.rows, !isLandscape && styles.upright, { paddingBottom: bottom }]}
        refreshControl={
          <RefreshControl
            {...refreshControlProps(() => void refresh().catch(() => undefined), refreshing, 0)}
          />
        }
      />
    </View>
  );
};

/**
 * A ScrollView grows by default, so `flexGrow: 0` is what keeps the header column at its fixed
 * width and leaves the rest to the list. Inside it, `flexGrow: 1` makes the content at least as
 * tall as the column, so that a short header is centred and a long one can scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  columns: {
    flexDirection: "row",
    gap: rel(32),
    paddingHorizontal: platform.OS === "android" ? rel(16) : ROOM_HEADER_LANDSCAPE_WIDTH,
  },
  headerColumn: { width: inviteListHeaderWidthLandscape, flexGrow: 0 },
  headerInColumn: { flexGrow: 1, justifyContent: "center" },
  header: { paddingBottom: rel(12) },
  list: { flex: 1 },
  rows: { gap: rel(4) },
  upright: { paddingTop: rel(16) },
  nextSection: { paddingTop: rel(20) },
  explanation: { paddingTop: rel(4) },
  explanationMargins: { marginHorizontal: rel(16) },
});
