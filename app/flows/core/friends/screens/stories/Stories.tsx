/*
 * Draws a horizontal row that begins with a story for starting a room, goes on with the online
 * friends and ends with the share apps. The three sources are merged into one list of items, and
 * the field that an item has filled decides which kind of story is drawn. A tap on a friend joins
 * their room if there is one to join, and otherwise opens a pop-up about them. All kinds share one
 * frame, which holds the picture and its label.
 */
import { memo, useMemo, type ReactNode } from "react";
import { FlatList, Image, StyleSheet, View } from "react-native";
import { ICON_RATIO, STATUS_INDICATOR_RATIO } from "@/components/avatar/PlioStatusIndicator";
import { PlioUserAvatarWithStatusIndicator } from "@/components/avatar/PlioUserAvatarWithStatusIndicator";
import { PlioPressInButton } from "@/components/firstGeneration/views/PlioPressInButton";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { ShareTarget } from "../../share/shareTargets";
import { useAddFriendShareInfo } from "../../share/useFriendLinkShareInfo";
import { useShareAppsMsg } from "../../share/useShareAppsMsg";
import { useOnlineFriends } from "./useOnlineFriends";

const SIZE = rel(72);
/**
 * Uses the ratio of the status indicator to its avatar, so that the badges on the pictures are as
 * large as the indicators on the friends.
 */
const BADGE_SIZE = STATUS_INDICATOR_RATIO * SIZE;

type StoryProps = { label: string; lines?: number; onPress: () => void; children: ReactNode };

/**
 * The children come before the label and may contain badges that are laid over the picture. A
 * label that is too long for its lines is made smaller.
 */
const Story = ({ label, lines = 1, onPress, children }: StoryProps) => (
  <PlioPressInButton onPress={onPress} style={styles.story}>
    {children}
    <PlioText type="small" colorType="light" align="center" numberOfLines={lines} adjustsFontSizeToFit>
      {label}
    </PlioText>
  </PlioPressInButton>
);

const startRoom = () =>
  navigate("CREATE_ROOM_POP_UP", {
    userJourney: [{ view: "Friends", action: { type: "tapStartRoomStory" } }],
    source: "STORIES_CTA",
  });

/**
 * Later children are drawn over earlier ones, so the glow lies over the picture and the badge. Its
 * style lets touches through, or it would keep them from the button.
 */
const CreateRoomStory = () => (
  <Story label={staticTr(t("Start Room"))} lines={2} onPress={startRoom}>
    <Image source={nativeAssets.artCreateRoomStory} style={styles.picture} />
    <View style={styles.badge}>
      <Image source={nativeAssets.artLiveBackground} style={styles.live} />
      <CoreIcon icon="add" size={ICON_RATIO * BADGE_SIZE} />
    </View>
    <Image source={nativeAssets.artGlowStory} style={styles.glow} />
  </Story>
);

/** Reads the friend again, because their room may have opened or closed since the row was drawn. */
const meetFriend = (friendId: number) => {
  const { friend } = useFriendQuery.read({ id: friendId });
  // A friend who can no longer be found counts as one without a room, and leads to the pop-up.
  if (friend?.joinableRoom)
    dispatch(request("room/handleJoinRoom", { friendId, source: "FRIENDS_STORY_LIVE" }));
  else navigate("STORIES_POP_UP", { friendId });
};

/**
 * A friend without a name gets an empty label, but can still be tapped.
 */
const FriendStory = ({ friend }: { friend: FriendRecord }) => (
  <Story label={skipTr(friend.displayName ?? "")} onPress={() => meetFriend(friend.id)}>
    <PlioUserAvatarWithStatusIndicator
      diameter={SIZE}
      avatar={friend.avatar}
      onlineStatus={friend.status}
      joinable={Boolean(friend.joinableRoom)}
      useJoinButton
    />
  </Story>
);

const ShareStory = ({ target: { icon, label, onPress } }: { target: ShareTarget }) => (
  <Story label={label} onPress={onPress}>
    <Image source={icon} style={styles.picture} />
    <View style={[styles.badge, styles.edge]}>
      <CoreIcon icon="invite" size={ICON_RATIO * BADGE_SIZE} />
    </View>
  </Story>
);

/**
 * At most one of friend and target is set. An item with neither is the story for starting a room.
 */
type Item = { key: string; friend?: FriendRecord; target?: ShareTarget };

/**
 * Takes the two fields rather than the item, because the items are built anew whenever the friends
 * or the apps change. A story whose friend or target is still the same object is then not drawn
 * again.
 */
const AnyStory = memo(function AnyStory({ friend, target }: Pick<Item, "friend" | "target">) {
  if (friend) return <FriendStory friend={friend} />;
  return target ? <ShareStory target={target} /> : <CreateRoomStory />;
});

const renderItem = ({ item: { friend, target } }: { item: Item }) => (
  <AnyStory friend={friend} target={target} />
);

const Gap = () => <View style={styles.gap} />;

/** A row of pictures: the friends who are online, and the apps through which others can be invited. */
export const Stories = memo(function Stories() {
  const friends = useOnlineFriends();
  const shareInfo = useAddFriendShareInfo({ shareSource: "FRIENDS_STORIES", generateShareOpenUuid: false });
  const { apps } = useShareAppsMsg(shareInfo, { includeCopyLinkApp: true });
  // The keys have to be unique across all three sources: a fixed word, the friend's id as text and
  // the id of the share target.
  const items = useMemo(
    (): Item[] => [
      { key: "createRoom" },
      ...friends.map((friend) => ({ key: String(friend.id), friend })),
      ...apps.map((target) => ({ key: target.id, target })),
    ],
    [friends, apps],
  );
  return (
    <FlatList
      horizontal
      data={items}
      renderItem={renderItem}
      ItemSeparatorComponent={Gap}
      alwaysBounceHorizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.content}
    />
  );
});

const PADDING = rel(16);
const GLOW_HEIGHT = rel(43);
/** The row reaches this much higher than its pictures need, or it would cut off the glow. */
const OVERLAP = GLOW_HEIGHT - PADDING;

/**
 * The row moves up by OVERLAP and its top padding grows by as much, so the pictures stay where the
 * plain padding would have put them. With a glow of 43 and a padding of 16, OVERLAP is 27 and the
 * top padding 16 + 27 = 43, just enough for the glow. The badge is placed from the top, at SIZE -
 * BADGE_SIZE, because the label below the picture would make a distance from the bottom depend on
 * the text.
 */
const styles = StyleSheet.create({
  row: {
    flexGrow: 0,
    marginTop: -OVERLAP,
    borderBottomWidth: 1,
    borderBottomColor: palette.lavenderTranslucent,
  },
  content: { padding: PADDING, paddingTop: PADDING + OVERLAP },
  gap: { width: rel(16) },
  story: { width: SIZE, gap: rel(4) },
  picture: { width: SIZE, height: SIZE },
  badge: {
    position: "absolute",
    right: 0,
    top: SIZE - BADGE_SIZE,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  live: { position: "absolute", width: "100%", height: "100%" },
  edge: { backgroundColor: palette.edge },
  glow: {
    position: "absolute",
    left: rel(-15),
    top: -GLOW_HEIGHT,
    width: rel(100),
    height: rel(100),
    pointerEvents: "none",
  },
});
