import { useCallback, type ReactElement, type ReactNode, type Ref } from "react";
import { FlatList, StyleSheet, type FlatListProps, type ListRenderItem } from "react-native";
import { PlioPadder } from "@/components/firstGeneration/views/PlioPadder";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { rel } from "@/components/tokens/sizes";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { MsgRow } from "./MsgRow";

type MsgListProps = Pick<
  FlatListProps<GroupMsgFragment>,
  | "onContentSizeChange"
  | "onEndReached"
  | "onLayout"
  | "onScroll"
  | "onScrollBeginDrag"
  | "onScrollToIndexFailed"
> & {
  ref?: Ref<FlatList<GroupMsgFragment>>;
  /** The newest first. */
  msgs: GroupMsgFragment[];
  /** Above the oldest. */
  top?: ReactElement;
  /** Below the newest. */
  bottom?: ReactNode;
  onPressAvatar: (msg: GroupMsgFragment) => void;
};

const getKey = ({ groupMsgOrder, updatedAt }: GroupMsgFragment) => `${groupMsgOrder}:${updatedAt}`;

/** A new message moves the others up only if the newest one is in view. Otherwise the list stays in place. */
const keepPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: rel(16) };

export const MsgList = ({ msgs, top, bottom, onPressAvatar, ...listProps }: MsgListProps) => {
  const renderItem: ListRenderItem<GroupMsgFragment> = useCallback(
    ({ item, index }) => <MsgRow msg={item} previousMsg={msgs[index + 1]} onPressAvatar={onPressAvatar} />,
    [msgs, onPressAvatar],
  );
  return (
    <FlatList
      {...listProps}
      id="msgs"
      inverted
      data={msgs}
      keyExtractor={getKey}
      renderItem={renderItem}
      ListHeaderComponent={
        <>
          {bottom}
          <PlioPadder height={2} />
        </>
      }
      ListFooterComponent={top}
      ListFooterComponentStyle={styles.top}
      initialNumToRender={10}
      onEndReachedThreshold={0.1}
      scrollEventThrottle={200}
      maintainVisibleContentPosition={keepPlace}
      removeClippedSubviews={canUseRemoveClippedSubviews}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  // If there are only a few messages, they are at the bottom, and the first pane is at the top.
  content: { flexGrow: 1, paddingHorizontal: rel(16) },
  top: { flexGrow: 1, justifyContent: "flex-start" },
});
