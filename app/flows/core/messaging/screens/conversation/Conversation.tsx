import { NetworkStatus } from "@apollo/client";
import { useCallback, useEffect, useRef, useState } from "react";
import {
  ActivityIndicator,
  ImageBackground,
  StyleSheet,
  View,
  type FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { headerHeight } from "@/components/tokens/headerSizes";
import { TouchArea } from "@/components/touch/TouchArea";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { CoreScreensPersistentBanner } from "@/componentsCore/alerts/CoreScreensPersistentBanner";
import { CoreTooltip } from "@/componentsCore/sheets/CoreTooltip";
import { updateFriendStatusFragment } from "@/flows/core/friends/updateFriendStatusFragment";
import { useUpdateFriendMutation } from "@/flows/core/friends/useUpdateFriendMutation";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { logAnything } from "@/logging/logAnything";
import { change, dispatch } from "@/requests/request";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { leaveLostGroup } from "../../leaveLostGroup";
import { useFriendBySelectedGroupOrId } from "../../useFriendBySelectedGroupOrId";
import { useFriendStatusQuery } from "../../useFriendStatusQuery";
import { useGroupmatesQuery } from "../../useGroupmatesQuery";
import { useGroupWithPaginatedMsgsQuery } from "../../useGroupWithPaginatedMsgsQuery";
import { useSelectedMsgsGroup } from "../../useSelectedMsgsGroup";
import { useSendMsg } from "../../useSendMsg";
import { MsgInput, type MsgInputHandle } from "../composer/MsgInput";
import { FriendRequestBottomBar } from "./FriendRequestBottomBar";
import { InitialPane } from "./InitialPane";
import { MsgList } from "./MsgList";
import { RemovedBottomBar } from "./RemovedBottomBar";
import { ScrollToLatestMsgButton, type ScrollToLatestMsgHandle } from "./ScrollToLatestMsgButton";
import { scrollToMsg, useJumpToMsg } from "./useJumpToMsg";
import { useMembershipNews } from "./useMembershipNews";
import { useMissedMsgs } from "./useMissedMsgs";
import { useOlderMsgs } from "./useOlderMsgs";
import { useOpenSender } from "./useOpenSender";
import { useSeenMarking } from "./useSeenMarking";
import { useShortList } from "./useShortList";

const isSilent = ({ type }: GroupMsgFragment) => type.startsWith("SYSTEM_") && type !== "SYSTEM_VOICE_CHAT";

const logFailedScroll = (info: object) =>
  logAnything("UNEXPECTED_EVENT", {
    action: "MsgScreen.onScrollToIndexFailed",
    msg: "The list could not scroll to the message",
    info,
  });

/** A new chat can get its group without this screen: the friend writes first, or an answer was lost. */
const useBegunConversation = (selectedGroupId: number | null, friend: FriendRecord | undefined) => {
  const friendId = friend?.id;
  const groupId = friend?.groupId;
  useEffect(() => {
    if (selectedGroupId === null && friendId && groupId)
      dispatch(change("friends/selectMsgsGroup", { friendId, groupId }));
  }, [selectedGroupId, friendId, groupId]);
};

const STATUS_POLL_INTERVAL = 2000;

/** Keeps the friend's online status up to date. A component of its own, so that a poll does not redraw the messages. */
const FriendStatusPoll = ({ id }: { id: number | undefined }) => {
  const skip = useIsInRoom();
  const { friend } = useFriendStatusQuery({
    id,
    skip,
    fetchPolicy: "no-cache",
    pollInterval: STATUS_POLL_INTERVAL,
  });
  useEffect(() => {
    if (friend) updateFriendStatusFragment(friend);
  }, [friend]);
  return null;
};

export const Conversation = () => {
  const groupId = useTypedSelector(({ msgs }) => msgs.selectedGroupId);
  const { group } = useSelectedMsgsGroup();
  const { friend } = useFriendBySelectedGroupOrId();
  useBegunConversation(groupId, friend);
  const members = useGroupmatesQuery({ groupId, fetchPolicy: "cache-first" });
  const { msgs, pageInfo, isKnown, isClosedToUser, networkStatus, fetchMore } =
    useGroupWithPaginatedMsgsQuery({ groupId, fetchPolicy: "cache-and-network" });
  const isLoading = groupId !== null && networkStatus === NetworkStatus.loading;
  const isFetchingMore = networkStatus === NetworkStatus.fetchMore;
  const isBusy = isLoading || isFetchingMore;
  const hasNextPage = pageInfo?.hasNextPage ?? false;
  const fetchOlderMsgs = useOlderMsgs({ groupId, pageInfo, isBusy, fetchMore });

  const list = useRef<FlatList<GroupMsgFragment>>(null);
  const composer = useRef<MsgInputHandle>(null);
  const latestButton = useRef<ScrollToLatestMsgHandle>(null);
  const listHeight = useRef(0);
  const [isLaidOut, setIsLaidOut] = useState(false);
  const [hasReachedNewest, setHasReachedNewest] = useState(false);
  const reachNewest = useCallback(() => setHasReachedNewest(true), []);

  const isReady = msgs.length > 0 && isLaidOut && !isBusy;
  useJumpToMsg({ list, msgs, isReady, onStartAtNewest: reachNewest });
  useSeenMarking(msgs, hasReachedNewest);
  useMissedMsgs(groupId);
  const { setIsFurtherUp } = useShortList(groupId, msgs.length);
  const isRemoved = useMembershipNews({ groupId, msgs, isLoading });
  const isLost = isClosedToUser && networkStatus === NetworkStatus.ready;
  useEffect(() => {
    if (isLost) leaveLostGroup();
  }, [isLost]);
  const isBetweenFriends = groupId === null || group?.type === "FRIEND";

  const { markFriendAsNotNew } = useUpdateFriendMutation();
  const newFriendId = friend?.isNewFriend ? friend.id : undefined;
  useEffect(() => {
    if (newFriendId) markFriendAsNotNew(newFriendId);
    // oxlint-disable-next-line react/exhaustive-deps -- once for each friend
  }, [newFriendId]);

  const sender = useSendMsg({ sendToGroup: group, sendToFriend: friend, msgs, isLoading });
  const { sendMsg } = sender;
  /** Scrolls to the new message, because the user may have been reading older ones. */
  const sendAndShow: typeof sendMsg = useCallback(
    async (msg) => {
      const isSent = await sendMsg(msg);
      if (isSent) scrollToMsg(list.current, 0);
      return isSent;
    },
    [sendMsg],
  );
  const openSender = useOpenSender();
  const dismiss = () => composer.current?.dismiss();

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    setIsFurtherUp(contentOffset.y > layoutMeasurement.height / 2);
    if (contentOffset.y < layoutMeasurement.height / 4) latestButton.current?.animate("exit");
    else if (contentOffset.y > layoutMeasurement.height / 2) latestButton.current?.animate("enter");
    if (contentOffset.y <= 0) reachNewest();
  };

  const isRequest = friend?.friendshipStatus === "REQUEST_RECEIVER";
  const canWrite = !isRequest && !isRemoved;
  const isAlone = groupId !== null && !members.loading && members.groupmates.length === 0;
  const isQuiet = msgs.length === 0 || (!hasNextPage && msgs.every(isSilent));
  // The friend is missing when their account was deleted.
  const isThere = groupId === null ? friend !== undefined : isKnown;
  const isSettled = isThere && !isLoading && !members.loading;
  const asksForFirstMsg = canWrite && isQuiet && isSettled && !isAlone;

  return (
    <View style={styles.screen}>
      {isBetweenFriends && <FriendStatusPoll id={friend?.id} />}
      <ImageBackground source={nativeAssets.artMsgScreenBackground} style={styles.list}>
        <TouchArea style={styles.list} onTouch={dismiss}>
          <MsgList
            ref={list}
            msgs={msgs}
            onPressAvatar={openSender}
            onLayout={({ nativeEvent }) => {
              listHeight.current = nativeEvent.layout.height;
              setIsLaidOut(true);
            }}
            // A list that fits the screen never scrolls, so its newest message is in view already.
            onContentSizeChange={(_width, height) => {
              if (msgs.length > 0 && height <= listHeight.current) reachNewest();
            }}
            onEndReached={fetchOlderMsgs}
            onScroll={onScroll}
            onScrollBeginDrag={dismiss}
            onScrollToIndexFailed={logFailedScroll}
            bottom={
              asksForFirstMsg && (
                <View style={styles.hint}>
                  <CoreTooltip
                    tipSide="bottom"
                    tipPosition={rel(70)}
                    text={staticTr(t("Send a message! 👋"))}
                  />
                </View>
              )
            }
            top={
              <>
                <InitialPane group={group} hasNextPage={hasNextPage} />
                {(isBusy || hasNextPage) && (
                  <ActivityIndicator size="small" color={theme.colors.light} style={styles.spinner} />
                )}
              </>
            }
          />
        </TouchArea>
        <CoreScreensPersistentBanner style={styles.banner} />
        <ScrollToLatestMsgButton
          ref={latestButton}
          scrollToLatestMsg={() => scrollToMsg(list.current, 0)}
          caretDimension={rel(48)}
          caretPadding={rel(16)}
          scrollButtonAnimationInMS={200}
        />
      </ImageBackground>
      {isRequest && <FriendRequestBottomBar />}
      {isRemoved && <RemovedBottomBar />}
      {canWrite && <MsgInput {...sender} sendMsg={sendAndShow} ref={composer} />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight, backgroundColor: palette.plum },
  list: { flex: 1 },
  banner: { position: "absolute", top: 0, left: rel(16), right: rel(16) },
  spinner: { paddingVertical: rel(8) },
  hint: { paddingVertical: rel(12) },
});
