/*
 * Lets the user pick whom to write to, or go on to add a friend or create a group. The queried
 * friends and groups become one list, which the text in the header's search field narrows down,
 * and a tap on a row opens that conversation. While a search is on, the two buttons for new
 * contacts move from above the rows to below them, so that the results come first.
 */
import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useMemo } from "react";
import { ImageBackground, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { nativeAssets } from "@/components/images/nativeAssets";
import { createWordIndex } from "@/components/lists/createWordIndex";
import { rel } from "@/components/tokens/sizes";
import { CoreNavIcon } from "@/components/icons/CoreNavIcon";
import { useNavHeaderSearch } from "@/componentsCore/header/useNavHeaderSearch";
import { CoreButtonRow } from "@/componentsCore/rows/CoreButtonRow";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { CoreUserListSectionHeader } from "@/componentsCore/rows/CoreUserListSectionHeader";
import {
  isGroup,
  useActiveFriendsAndGroups,
  type FriendOrGroup,
} from "@/flows/core/friends/useActiveFriendsAndGroups";
import { getCacheListKey } from "@/graphql/cache/getCacheListKey";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { navigate } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { skipTr, staticTr, t } from "@/translation/tr";
import { useOpenConversation } from "../useOpenConversation";

/**
 * A missing name becomes an empty text, because both the row and the search index need a string.
 */
const getName = (entry: FriendOrGroup) => (isGroup(entry) ? entry.name : entry.displayName) ?? "";

/**
 * A group is opened by its own id alone. A friend passes on two ids, so that the chat is found by
 * its group where there is one and by the friend otherwise.
 */
const Entry = ({ entry }: { entry: FriendOrGroup }) => {
  const openConversation = useOpenConversation();
  return (
    <CoreUserListRow
      avatar={
        isGroup(entry)
          ? { emoji: entry.emoji, appId: entry.appId }
          : { avatar: entry.avatar, onlineStatus: entry.status }
      }
      name={skipTr(getName(entry))}
      rightContent={<CoreNavIcon icon="arrow" direction="right" align="right" />}
      onPress={() =>
        openConversation(
          isGroup(entry)
            ? { selectedGroupId: entry.id, friendId: null }
            : { selectedGroupId: entry.groupId, friendId: entry.id },
        )
      }
    />
  );
};

/**
 * Stands either above or below the rows, depending on whether a search is on, but not in both
 * places at once.
 */
const NewContacts = () => (
  <View style={styles.buttons}>
    <CoreButtonRow
      variant="cta"
      icon="invite"
      label={staticTr(t("New Friend"))}
      onPress={() => navigate("ADD_FRIEND", { source: "NEW_CHAT_NEW_FRIEND_ADD_FRIEND" })}
    />
    <CoreButtonRow
      variant="cta"
      icon="friends"
      label={staticTr(t("New Group"))}
      onPress={() => navigate("CREATE_GROUP")}
    />
  </View>
);

/** Finds friends and groups by the beginnings of the words in their names. */
const useFoundEntries = (entries: FriendOrGroup[], searchText: string) => {
  // Holds places in `entries` instead of the entries themselves. It is built again when the list
  // changes, not with each typed letter.
  const index = useMemo(
    () => createWordIndex(entries.map((entry, place) => [place, getName(entry)] as const)),
    [entries],
  );
  // A text of nothing but spaces counts as no search and gives the whole list. The places that are
  // found fit `entries`, because the index was made from the same list in the same render.
  return useMemo(
    () => (searchText.trim() ? index.search(searchText).map((place) => entries[place]!) : entries),
    [entries, index, searchText],
  );
};

export const NewChatScreen = () => {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const {
    searchText,
    navHeaderContentCollapsed: isSearching,
    listTopOffsetStyle,
  } = useNavHeaderSearch(navigation);
  const { friends, groups } = useFriendsAndGroupsQuery({ fetchPolicy: "cache-first" });
  const entries = useFoundEntries(useActiveFriendsAndGroups({ friends, groups }), searchText);
  const { bottom } = useSafeAreaInsets();

  // With "handled", a tap on a row works while the keyboard is still up, instead of only closing
  // it. The bottom inset is padding inside the list, so rows can pass under that edge and the last
  // one can still be scrolled clear of it. The footer gets its margin only when there are results
  // to keep a distance from.
  return (
    <ImageBackground source={nativeAssets.artMsgScreenBackground} style={styles.screen}>
      <Animated.FlatList
        data={entries}
        renderItem={({ item }) => <Entry entry={item} />}
        keyExtractor={getCacheListKey}
        showsVerticalScrollIndicator={false}
        alwaysBounceVertical
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.list, { paddingBottom: bottom }]}
        ListHeaderComponent={
          <>
            <Animated.View style={listTopOffsetStyle} />
            {!isSearching && (
              <>
                <NewContacts />
                <View style={styles.space} />
                <CoreUserListSectionHeader title={staticTr(t("Friends & Groups"))} />
              </>
            )}
          </>
        }
        ListFooterComponent={
          isSearching ? (
            <View style={entries.length > 0 && styles.footer}>
              <NewContacts />
            </View>
          ) : null
        }
      />
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { gap: rel(4), paddingTop: rel(4) },
  buttons: { gap: rel(4) },
  space: { height: rel(8) },
  footer: { marginTop: rel(16) },
});
