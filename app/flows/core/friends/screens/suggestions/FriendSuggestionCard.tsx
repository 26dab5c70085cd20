/*
 * Draws one suggested friend with avatar, name, a title for the suggestion and a detail that
 * supports it. The large area opens the person, while separate buttons send a friend request and
 * close the card. The card decides nothing about the list: presses on the person and on the close
 * button, and the moment after a request, are passed to the parent's callbacks. The state of the
 * friendship is read apart from the suggestion and given to the request button.
 */
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { skipTr, staticTr, t } from "@/translation/tr";
import { FriendActionButton } from "../../FriendActionButton";
import { useFriendshipStatus } from "../../useFriendshipStatus";
import { getFriendRequestSourceFromSuggestionReason, type SuggestionItem } from "./suggestionItems";

/**
 * Exported because the list derives its scroll offsets and its height from these two. The card's
 * style uses the same values, and has to, or the list would stop beside the cards.
 */
export const friendSuggestionCardWidth = rel(284);
export const friendSuggestionCardHeight = rel(120);

/**
 * Common to the sparkles, the small avatar and the game's logo, so that the texts after them start
 * at the same place.
 */
const DETAIL_SIZE = rel(16);

/**
 * Only the text shrinks when the line is too narrow. The second part keeps its width, so a count
 * such as "+3" stays readable behind a long name.
 */
const Detail = ({ picture, text, more }: { picture: ReactNode; text: string; more?: string }) => (
  <View style={styles.line}>
    {picture}
    <PlioText type="small" color="veryLightGrey" numberOfLines={1} customStyle={styles.shrinking}>
      {skipTr(text)}
    </PlioText>
    {more && (
      <PlioText type="small" color="veryLightGrey" numberOfLines={1}>
        {skipTr(more)}
      </PlioText>
    )}
  </View>
);

/** The friend whom both know, or the game that the two have played together. */
const Reason = ({ firstSharedFriend, additionalSharedFriendCount: more, lastPlayedGame }: SuggestionItem) => {
  // A shared friend takes precedence over a game. The count covers the friends beyond the one
  // shown: 3 gives "+3", and 0 adds nothing.
  if (firstSharedFriend)
    return (
      <Detail
        picture={<PlioAvatar avatar={firstSharedFriend.avatar} size={DETAIL_SIZE} />}
        text={firstSharedFriend.displayName ?? ""}
        more={more > 0 ? `+${more}` : undefined}
      />
    );
  // With neither a friend nor a game, the card has only its title and the name.
  if (!lastPlayedGame) return null;
  const { title, logoUrl } = lastPlayedGame;
  return <Detail picture={logoUrl && <CachedImage uri={logoUrl} style={styles.logo} />} text={title} />;
};

type FriendSuggestionCardProps = {
  suggestion: SuggestionItem;
  onPress: () => void;
  /**
   * The card does not hide itself: it stays until the parent takes its suggestion out of the list.
   */
  onClose: () => void;
  /**
   * Called after a request was sent. The sending itself is done by FriendActionButton.
   */
  onSendRequest: () => void;
};

export const FriendSuggestionCard = ({
  suggestion,
  onPress,
  onClose,
  onSendRequest,
}: FriendSuggestionCardProps) => {
  const { aboutUserId, avatar, displayName, topReason } = suggestion;
  const friendshipStatus = useFriendshipStatus({ aboutUserId, fetchPolicy: "cache-first" });
  // Every reason other than FRIEND_OF_FRIEND gets the title about playing together.
  const title =
    topReason === "FRIEND_OF_FRIEND" ? staticTr(t("Mutual Friends")) : staticTr(t("Played Together"));
  return (
    <View style={styles.card}>
      <GradientView gradient={palette.gradientGlass} style={[StyleSheet.absoluteFill, styles.glass]} />
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={skipTr(displayName)}
        onPress={onPress}
        style={styles.person}
      >
        <PlioAvatar avatar={avatar} size={AVATAR_SIZE} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <CoreIcon icon="sparkles" size={DETAIL_SIZE} color="goldenPoppy" />
            <PlioText type="smallBold" color="goldenPoppy" numberOfLines={1} customStyle={styles.shrinking}>
              {title}
            </PlioText>
          </View>
          <PlioText type="helperBold" colorType="light" numberOfLines={1}>
            {skipTr(displayName)}
          </PlioText>
          <Reason {...suggestion} />
        </View>
      </TouchableOpacity>
      <View style={styles.action}>
        <FriendActionButton
          friendshipStatus={friendshipStatus}
          aboutUserId={aboutUserId}
          groupId={null}
          requestSource={getFriendRequestSourceFromSuggestionReason(topReason)}
          displayName={displayName}
          avatar={avatar}
          avoidActionSheets
          onAfterRequestSent={onSendRequest}
        />
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={[staticTr(t("Close")), displayName].join(", ")}
        hitSlop={rel(14)}
        onPress={onClose}
        style={styles.close}
      >
        <Image source={nativeAssets.iconCloseAlert} style={styles.closeMark} />
      </TouchableOpacity>
    </View>
  );
};

const PADDING = rel(12);
/**
 * Declared below the component that uses it, which works because the component reads it only when
 * it renders.
 */
const AVATAR_SIZE = rel(88);

/**
 * The request button starts where the texts do: padding, avatar and gap add up to 2 * 12 + 88 =
 * 112. The person's right padding of 32 keeps the texts away from the close mark, which takes up 8
 * + 16 = 24 from the right edge. A change to one of these sizes has to be carried over to the
 * others.
 */
const styles = StyleSheet.create({
  card: { width: friendSuggestionCardWidth, height: friendSuggestionCardHeight },
  glass: { borderRadius: rel(16) },
  person: {
    flex: 1,
    flexDirection: "row",
    gap: PADDING,
    paddingLeft: PADDING,
    paddingTop: PADDING,
    paddingRight: rel(32),
  },
  texts: { flex: 1, gap: rel(2) },
  line: { flexDirection: "row", alignItems: "center", gap: rel(4) },
  shrinking: { flexShrink: 1 },
  logo: { width: DETAIL_SIZE, height: DETAIL_SIZE, borderRadius: rel(4) },
  // Laid over the card, which is a button itself and cannot contain another one.
  action: { position: "absolute", left: 2 * PADDING + AVATAR_SIZE, bottom: rel(8) },
  close: { position: "absolute", top: rel(8), right: rel(8) },
  closeMark: { width: rel(16), height: rel(16) },
});
