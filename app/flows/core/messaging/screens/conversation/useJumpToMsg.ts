import { useEffect, useEffectEvent, useRef, type RefObject } from "react";
import type { FlatList } from "react-native";
import { safeScrollToIndex } from "@/components/lists/safeScrollToIndex";
import { rel } from "@/components/tokens/sizes";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { change, dispatch, request } from "@/requests/request";
import { useTypedSelector } from "@/store/useTypedSelector";
import type { SystemInfo } from "../../voiceChatMsgTexts";

/** Notifications are about new messages, so only this many are searched. */
const NEWEST = 10;

export const scrollToMsg = (list: FlatList<GroupMsgFragment> | null, index: number) =>
  safeScrollToIndex(list, { index, animated: true, viewPosition: 0, viewOffset: rel(16) });

const findOpenRoom = (msg: GroupMsgFragment | undefined): number | null => {
  const { state } = (msg?.systemInfo ?? {}) as SystemInfo;
  const isOpen = msg?.type === "SYSTEM_VOICE_CHAT" && (state === "INVITED" || state === "JOINED");
  return isOpen ? msg.roomId : null;
};

type Jump = {
  list: RefObject<FlatList<GroupMsgFragment> | null>;
  msgs: GroupMsgFragment[];
  isReady: boolean;
  /** Is called if the conversation opens at its newest message. */
  onStartAtNewest: () => void;
};

/** Scrolls to the message whose notification was tapped. If it invites to a room, the user joins it. */
export const useJumpToMsg = ({ list, msgs, isReady, onStartAtNewest }: Jump) => {
  const wantedOrder = useTypedSelector(({ msgs: { selectedGroupMsgOrder } }) => selectedGroupMsgOrder);
  const index = msgs.slice(0, NEWEST).findIndex(({ groupMsgOrder }) => groupMsgOrder === wantedOrder);
  const roomId = findOpenRoom(msgs[index]);
  const isFirst = useRef(true);

  const jump = useEffectEvent(() => {
    if (index >= 0) scrollToMsg(list.current, index);
    dispatch(change("msgs/resetSelectedMsg"));
    if (roomId) dispatch(request("room/handleJoinRoom", { roomId, source: "PUSH_INVITE_MSG" }));
    if (isFirst.current && index <= 0) onStartAtNewest();
    isFirst.current = false;
  });

  useEffect(() => {
    if (isReady) jump();
  }, [isReady, index, roomId]);
};
