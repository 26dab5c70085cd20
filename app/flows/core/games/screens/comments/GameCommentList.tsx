/*
 * Shows the comments of one game as a scrolling list, with the game's picture, title and makers
 * above them. The comments come from the cache first and are then fetched again, and the same
 * array feeds both the list and the scroll hook, whose ref has to be given to the list. Pulling
 * down fetches the comments and the comment count anew.
 */
import { useEffect, useRef } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import type { GameCommentFragment } from "@/graphql/documents.generated";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { GamePreviewImage } from "../../cards/GamePreviewImage";
import { useGameQuery } from "../../useGameQuery";
import { GameComment } from "./GameComment";
import { useGameCommentCountQuery, useOrderedGameCommentsQuery } from "./gameCommentQueries";
import { GameDevsRow } from "./GameDevsRow";

const ListHeader = ({ gameId }: { gameId: number }) => {
  // Until the game is there, the header shows no picture, an empty title and a row without makers,
  // so the comments don't have to wait for it.
  const { game } = useGameQuery({ id: gameId, fetchPolicy: "cache-first" });
  return (
    <View style={styles.header}>
      {game?.previewImgUrl && (
        <View style={styles.preview}>
          <GamePreviewImage previewImgUrl={game.previewImgUrl} />
        </View>
      )}
      <PlioText type="subheadingBold" color="white" align="center">
        {skipTr(game?.title ?? "")}
      </PlioText>
      <GameDevsRow gameDevs={game?.gameDevs ?? []} />
    </View>
  );
};

const OnlyTop = () => (
  <PlioText type="small" color="lightGrey" align="center">
    {staticTr(t("Only showing top comments"))}
  </PlioText>
);

const GameCommentListFooter = () => (
  <View style={styles.footer}>
    <View style={styles.line} />
    <OnlyTop />
  </View>
);

const GameCommentListEmpty = () => (
  <View style={styles.empty}>
    <OnlyTop />
  </View>
);

const Gap = () => <View style={styles.gap} />;

type ShownComments = { comments: GameCommentFragment[] | undefined; appUserId: number | null };

/** Scrolls to the top when the user has posted a comment. Returns the ref for the list. */
const useScrollToTopOnNewAppUserComment = ({ comments, appUserId }: ShownComments) => {
  const list = useRef<FlatList<GameCommentFragment>>(null);
  // The first comment of the user in list order. A new comment is put at the front, so this id
  // changes even if the user has older comments further down.
  const ownId = comments?.find((comment) => comment.userProfileEditable?.userId === appUserId)?.id;
  // Depends on the id alone, so a refresh that leaves the user's first comment in place doesn't
  // move the list. It also runs on mount, and again when a provisional id gives way to the one
  // from the server.
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [ownId]);
  return list;
};

export const GameCommentList = ({ gameId }: { gameId: number }) => {
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const { comments, isKnown, refresh, refreshing } = useOrderedGameCommentsQuery({
    gameId,
    fetchPolicy: "cache-and-network",
  });
  // The count isn't shown here. The query is used for its refetch, so that a pull brings the count
  // up to date along with the list.
  const { refetch: refetchCount } = useGameCommentCountQuery({ gameId, fetchPolicy: "cache-first" });
  const list = useScrollToTopOnNewAppUserComment({ comments, appUserId });
  const ignore = () => undefined;
  // The two requests run side by side and each swallows its own failure, so one can fail without
  // stopping the other or leaving an unhandled rejection.
  const refreshAll = () => {
    refresh().catch(ignore);
    refetchCount().catch(ignore);
  };

  // The note about top comments appears in one place at a time: as the footer when there are
  // comments, or in the middle of the screen when the list is known to be empty. Before the list
  // is known, neither is shown.
  return (
    <FlatList
      ref={list}
      data={comments}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <GameComment {...item} />}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={<ListHeader gameId={gameId} />}
      ListFooterComponent={comments?.length ? GameCommentListFooter : null}
      ListEmptyComponent={isKnown ? GameCommentListEmpty : null}
      refreshControl={<RefreshControl {...refreshControlProps(refreshAll, refreshing)} />}
      windowSize={4}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
};

/**
 * The content grows to at least the height of the list, which gives the empty state room to centre
 * its note. The top padding includes the header height, so the first item starts below the header.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: {
    flexGrow: 1,
    paddingTop: headerHeight + rel(16),
    paddingHorizontal: rel(16),
    paddingBottom: rel(16),
  },
  header: { alignItems: "center", gap: rel(8), paddingBottom: rel(24) },
  preview: { width: rel(96), height: rel(134), borderRadius: rel(16), overflow: "hidden" },
  gap: { height: rel(16) },
  footer: { gap: rel(16), paddingTop: rel(24) },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: palette.white30 },
  empty: { flex: 1, justifyContent: "center" },
});
