/*
 * Draws one comment with its author, text and like button. Pressing the comment opens the action
 * sheet by id, while a like goes through a mutation that writes its expected result to the Apollo
 * cache first. The row keeps no like state of its own; it shows the `isLiked` and `likeCount` it
 * is given, so whoever renders it must read them from the cache for a like to show.
 */
import { useMutation } from "@apollo/client/react";
import { memo, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioPressInButton } from "@/components/firstGeneration/views/PlioPressInButton";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { LikeGameCommentDocument, type GameCommentFragment } from "@/graphql/documents.generated";
import { isOptimisticId } from "@/graphql/optimisticId";
import { navigate } from "@/routes/navigationService";
import { abbreviateNumber } from "@/translation/abbreviateNumber";
import { skipTr, staticTr, t } from "@/translation/tr";

type LikeButtonProps = { author: string; liked: boolean; onPress: () => void; disabled: boolean };

/**
 * A checkbox for screen readers, so that the state of the heart is spoken and not just coloured.
 * The author's name in the label tells the many like buttons of a list apart.
 */
const LikeButton = ({ author, liked, onPress, disabled }: LikeButtonProps) => (
  <TouchableOpacity
    accessibilityRole="checkbox"
    accessibilityLabel={`${staticTr(t("Like"))}, ${author}`}
    aria-checked={liked}
    disabled={disabled}
    hitSlop={rel(16)}
    onPress={onPress}
  >
    <CoreIcon icon="heart" color={liked ? "red" : "amethystSmoke40"} />
  </TouchableOpacity>
);

type Like = { commentId: number; like: boolean; optimisticLikeCount: number };

const useLikeGameCommentMutation = () => {
  const [send] = useMutation(LikeGameCommentDocument);
  const likeGameComment = useCallback(
    ({ commentId, like, optimisticLikeCount }: Like) => {
      // The expected answer has the shape of the real one. Apollo finds the cached comment by
      // `__typename` and `id`, so both are needed for the heart and the count to change before the
      // server replies; the real answer then takes their place, and an error rolls them back.
      const answer = send({
        variables: { commentId, like },
        optimisticResponse: {
          currentUserLikeGameComment: {
            __typename: "CurrentUserLikeGameCommentPayload",
            query: {
              gameCommentById: {
                __typename: "GameComment",
                id: commentId,
                isLiked: like,
                likeCount: optimisticLikeCount,
              },
            },
          },
        },
      });
      // After a failure the heart is unset again. There is no alert.
      answer.catch(() => undefined);
    },
    [send],
  );
  return { likeGameComment };
};

type GameCommentProps = GameCommentFragment & { nonInteractive?: boolean };

/**
 * Memoized on the single fields, since the comment is spread into props: a like on one comment
 * does not render the others again.
 */
export const GameComment = memo(function GameComment({
  nonInteractive = false,
  ...comment
}: GameCommentProps) {
  const { id, text, userProfileEditable: author } = comment;
  // A missing count is taken as 0 and a missing `isLiked` as false, so the first like on such a
  // comment shows 1.
  const likeCount = comment.likeCount ?? 0;
  const isLiked = comment.isLiked ?? false;
  // An optimistic id belongs to a comment the server has not confirmed yet. Neither a like nor the
  // action sheet could refer to it, so both buttons are disabled and the row is dimmed.
  const isProvisional = isOptimisticId(id);
  const { likeGameComment } = useLikeGameCommentMutation();
  // Sends the opposite of the shown state along with the matching count: 7 becomes 8 for a new
  // like, and 6 when one is taken back.
  const toggleLike = () =>
    likeGameComment({
      commentId: id,
      like: !isLiked,
      optimisticLikeCount: likeCount + (isLiked ? -1 : 1),
    });

  // `nonInteractive` turns off the press on the comment and leaves the like button working. The
  // action sheet uses it for its preview, where a press would open the same sheet once more.
  return (
    <View style={[styles.row, isProvisional && styles.provisional]}>
      <View style={styles.body}>
        <PlioPressInButton
          disabled={isProvisional || nonInteractive}
          onPress={() => navigate("COMMENT_ACTIONS", { commentId: id })}
          style={styles.said}
        >
          <PlioAvatar avatar={author?.avatar} size={rel(28)} />
          <View style={styles.texts}>
            <PlioText type="smallBold" color="lilac" numberOfLines={1}>
              {skipTr(author?.displayName ?? "")}
            </PlioText>
            <PlioText type="helper" color="white">
              {skipTr(text)}
            </PlioText>
          </View>
        </PlioPressInButton>
      </View>
      <View style={styles.likes}>
        <LikeButton
          author={author?.displayName ?? ""}
          liked={isLiked}
          onPress={toggleLike}
          disabled={isProvisional}
        />
        <PlioText type="micro" color="lightGrey" align="center" numberOfLines={1}>
          {abbreviateNumber(likeCount)}
        </PlioText>
      </View>
    </View>
  );
});

/**
 * The minimum width keeps the likes column steady while the count is short.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: rel(32) },
  provisional: { opacity: 0.3 },
  body: { flex: 1 },
  said: { flexDirection: "row", gap: rel(8) },
  texts: { flex: 1, gap: rel(2) },
  likes: { minWidth: rel(24), alignItems: "center" },
});
