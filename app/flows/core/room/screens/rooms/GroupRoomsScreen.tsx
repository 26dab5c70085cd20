/*
 * Shows the live rooms to which one group has been invited and lets the user start another for it.
 * The group id from the route feeds both the rooms hook and the group query, and the query's
 * result gives the name used in the header and the texts. With no rooms, NoRooms takes the whole
 * screen; otherwise the rooms form a list that scrolls beneath a button bar fixed to the bottom.
 * Both start buttons send the same request for the same group.
 */
import { useNavigation } from "@react-navigation/native";
import { useLayoutEffect } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { nativeAssets } from "@/components/images/nativeAssets";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { nameGroup } from "@/flows/core/messaging/nameGroup";
import { useGroupQuery } from "@/flows/core/messaging/useGroupQuery";
import { getCacheListKey } from "@/graphql/cache/getCacheListKey";
import type { RoomHistoryFragment } from "@/graphql/documents.generated";
import { dispatch, request } from "@/requests/request";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { useLiveRoomsWithInvitedGroup } from "../../useLiveRoomsWithInvitedGroup";
import { NoRooms } from "./NoRooms";
import { getItemLayout, ROOM_GAP, RoomListItem } from "./RoomListItem";

/**
 * The request takes a list of groups, so the single id is wrapped in an array.
 */
const startRoom = (groupId: number) =>
  dispatch(
    request("room/createRoomAndInvite", {
      userJourney: [{ view: "GroupRooms", action: { type: "tapStartRoom" } }],
      source: "FRIENDS_GROUP_ROOMS",
      inviteGroupIds: [groupId],
    }),
  );

/**
 * Kept outside the component so that FlatList receives the same function on every render. The
 * "groupRooms" value matters beyond styling: it makes a tap on the row join the room directly.
 */
const renderRoom = ({ item }: { item: RoomHistoryFragment }) => (
  <RoomListItem room={item} screen="groupRooms" />
);

/**
 * A constant component type. If it were created during render, React would see a new type each
 * time and remount the separators.
 */
const Gap = () => <View style={styles.gap} />;

/** The open rooms of a group, or a button to start one. */
export const GroupRoomsScreen = () => {
  const navigation = useNavigation();
  const { groupId } = useParams("GROUP_ROOMS");
  const { rooms, refresh, refreshing } = useLiveRoomsWithInvitedGroup(groupId);
  const { group } = useGroupQuery({ id: groupId, fetchPolicy: "cache-first" });
  // Empty until the group is available. The texts below are then rendered with an empty name,
  // while the header effect waits.
  const groupName = group ? nameGroup(group) : "";
  const { bottom } = useSafeAreaInsets();

  // A layout effect sets the title before the screen is painted with the new name. The check
  // leaves the existing title in place while the name is still empty.
  useLayoutEffect(() => {
    if (groupName) navigation.setOptions({ headerTitle: staticTr(t("{groupName} Rooms", { groupName })) });
  }, [groupName, navigation]);

  // This early return must stay below the hooks, so that they run in the same order whether or not
  // there are rooms.
  if (rooms.length === 0)
    return (
      <View style={[styles.screen, { paddingTop: headerHeight, paddingBottom: bottom }]}>
        <NoRooms
          picture={nativeAssets.artPopupImagesStartRoom}
          text={staticTr(
            t("Start a room in {groupName}, everyone in the group will be invited to join you!", {
              groupName,
            }),
          )}
          onStart={() => startRoom(groupId)}
        />
      </View>
    );

  return (
    <View style={styles.screen}>
      <FlatList
        data={rooms}
        renderItem={renderRoom}
        keyExtractor={getCacheListKey}
        getItemLayout={getItemLayout}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={
          <PlioText type="helper" colorType="lightGrey" align="center" customStyle={styles.intro}>
            {staticTr(
              t(
                "Here are the live rooms in {groupName}! Join the action or start a new room. All group members are automatically invited 😎",
                { groupName },
              ),
            )}
          </PlioText>
        }
        initialNumToRender={5}
        maxToRenderPerBatch={5}
        windowSize={10}
        removeClippedSubviews={canUseRemoveClippedSubviews}
        showsVerticalScrollIndicator={false}
        overScrollMode="always"
        contentContainerStyle={{ paddingTop: headerHeight, paddingBottom: BAR_HEIGHT + rel(42) + bottom }}
        refreshControl={
          <RefreshControl {...refreshControlProps(() => void refresh().catch(() => undefined), refreshing)} />
        }
      />
      <View style={[styles.bar, { paddingBottom: BAR_PADDING + bottom }]}>
        <CoreButtonPrimary
          variant="cta"
          icon="game"
          label={staticTr(t("Start New Room"))}
          onPress={() => startRoom(groupId)}
        />
      </View>
    </View>
  );
};

/**
 * Used above and below the button as well as in the height sum that follows, so the bar and the
 * space reserved for it change together.
 */
const BAR_PADDING = rel(24);
/**
 * Two paddings of 24 and 48 for the button give 96 before scaling. The list adds 42 more and the
 * bottom inset as its own padding, so the last card can scroll clear of the bar. The inset is left
 * out here because it is known only at render time.
 */
const BAR_HEIGHT = 2 * BAR_PADDING + rel(48);

/**
 * The bar is positioned absolutely and takes no space from the list, which is why the list needs
 * that bottom padding.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  intro: { paddingHorizontal: rel(32), paddingVertical: rel(16) },
  gap: { height: ROOM_GAP },
  bar: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: BAR_PADDING,
    paddingHorizontal: rel(16),
    backgroundColor: palette.plum90,
  },
});
