/*
 * Renders the time line, names and avatars of a room, for both the list cards and the details
 * screen. RoomInfo first has splitPeople sort the people into present and others, then takes the
 * names from the present ones and draws the others as a second, dimmed avatar group. Whether
 * endedAt is set decides two things: which time line appears, and who counts as present. The split
 * also drives limitPresent, which shares the avatar row between the two groups.
 */
import { Image, StyleSheet, View } from "react-native";
import { PlioAvatarGroup } from "@/components/avatar/PlioAvatarGroup";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import type { RoomHistoryFragment } from "@/graphql/documents.generated";
import { useTypedSelector } from "@/store/useTypedSelector";
import { humanizedDurationShort } from "@/translation/humanizedDurationShort";
import { skipTr, staticTr, t } from "@/translation/tr";
import { TimerString } from "../../components/Timer";
import { humanizedTimeSinceNow } from "../../humanizedTimeSinceNow";
import { hasLeft } from "./roomLists";

type RoomInfoProps = { room: RoomHistoryFragment; centered?: boolean };

/**
 * Applies only when there are no others; with others beside them, the two groups share a smaller
 * total.
 */
const MOST_AVATARS = 8;
const MOST_OTHERS = 3;

/** The greatest number of people to show as present: more if fewer others are shown dimmed beside them. */
export const limitPresent = (otherCount: number) =>
  otherCount === 0 ? MOST_AVATARS : MOST_AVATARS - 1 - Math.min(otherCount, MOST_OTHERS);

/** Separates people who are or were in the room from those who were only invited. The user comes last. */
export const splitPeople = ({ endedAt, users, groups }: RoomHistoryFragment, ownId: number | null) => {
  // Gives 1 for the user and 0 for everybody else, so ascending order puts the user last. A
  // missing user counts as 0, even when ownId is null, because undefined is not equal to null.
  const isOwn = ({ user }: (typeof users.nodes)[number]) => Number(user?.id === ownId);
  // toSorted works on a copy, so the array inside the query result is not reordered. The sort is
  // stable: with the user as 7, the ids 7, 3, 5 become 3, 5, 7.
  const ordered = users.nodes.toSorted((a, b) => isOwn(a) - isOwn(b));
  // In an ended room, anyone whose status is not INVITED was there. In a live room only IN_ROOM
  // counts, so a person who has already left moves to the others.
  const isPresent = ({ status }: (typeof ordered)[number]) =>
    endedAt ? status !== "INVITED" : status === "IN_ROOM";
  const toProfile = ({ user }: (typeof ordered)[number]) => ({
    userProfileEditable: user?.userProfileEditable,
  });
  // Invited groups come after the individual people, so they are the first to fall outside the
  // limit of the others.
  return {
    present: ordered.filter(isPresent).map(toProfile),
    others: [...ordered.filter((user) => !isPresent(user)).map(toProfile), ...groups.nodes],
  };
};

/**
 * The glow is larger than the line, but it is positioned absolutely and so does not stretch it. It
 * comes first so that the pill is painted on top.
 */
const LiveLine = ({ since }: { since: string }) => (
  <View style={styles.line}>
    <Image source={nativeAssets.artGlowLiveRoom} style={styles.glow} />
    <GradientView gradient={palette.gradientCyanLite} style={styles.live}>
      <PlioText type="microBold" color="nightfall" transform="uppercase">
        {staticTr(t("Live"))}
      </PlioText>
      <PlioText type="microMono" color="nightfall">
        <TimerString since={since} />
      </PlioText>
      <CoreIcon icon="arrowRightSmall" size={rel(12)} color="nightfall" />
    </GradientView>
  </View>
);

type EndedLineProps = { createdAt: string; endedAt: string; isMissed: boolean };

const EndedLine = ({ createdAt, endedAt, isMissed }: EndedLineProps) => {
  const timeZone = useTypedSelector(({ device }) => device.timeZone);
  // Date.parse gives milliseconds, so the difference is divided to get seconds: a room open for
  // two and a half minutes gives 150000 / 1000 = 150.
  const duration = (Date.parse(endedAt) - Date.parse(createdAt)) / 1000;
  return (
    <View style={styles.line}>
      {isMissed && (
        <PlioText type="microBold" color="red" transform="uppercase">
          {staticTr(t("Missed"))}
        </PlioText>
      )}
      <PlioText type="micro" color="veryLightGrey" numberOfLines={1}>
        {skipTr(`${humanizedTimeSinceNow(createdAt, timeZone)} • ${humanizedDurationShort(duration)}`)}
      </PlioText>
      <CoreIcon icon="arrowRightSmall" size={rel(12)} color="veryLightGrey" />
    </View>
  );
};

/** A summary of a room: its time and its people. */
export const RoomInfo = ({ room, centered = false }: RoomInfoProps) => {
  // Needed both to put the user's own name last and to decide whether an ended room is marked as
  // missed. A live room is not marked as missed.
  const ownId = useTypedSelector(({ appUser }) => appUser.id);
  const { createdAt, endedAt } = room;
  const { present, others } = splitPeople(room, ownId);
  const names = present.map(({ userProfileEditable }) => userProfileEditable?.displayName ?? "");
  return (
    <View style={[styles.info, centered && styles.centered]}>
      {endedAt ? (
        <EndedLine createdAt={createdAt} endedAt={endedAt} isMissed={!hasLeft(room, ownId)} />
      ) : (
        <LiveLine since={createdAt} />
      )}
      <PlioText type="bodyBold" colorType="light" numberOfLines={1} align={centered ? "center" : "left"}>
        {skipTr(names.join(", "))}
      </PlioText>
      <View style={styles.avatars}>
        <PlioAvatarGroup users={present} size={AVATAR_SIZE} limit={limitPresent(others.length)} noBorder />
        {others.length > 0 && (
          <PlioAvatarGroup
            users={others}
            size={AVATAR_SIZE}
            limit={MOST_OTHERS}
            noBorder
            customOverlayStyle={styles.dimmed}
          />
        )}
      </View>
    </View>
  );
};

const AVATAR_SIZE = rel(36);
/**
 * Shared by the live and the ended line, so a card keeps its layout when a room ends. Half of it
 * as the radius gives the live label fully round ends.
 */
const LINE_HEIGHT = rel(22);

/**
 * The minimum height of the avatar row holds its space even when nobody is shown as present.
 */
const styles = StyleSheet.create({
  info: { flexShrink: 1, gap: rel(6) },
  centered: { alignItems: "center" },
  line: { height: LINE_HEIGHT, flexDirection: "row", alignItems: "center", gap: rel(4) },
  live: {
    height: LINE_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: rel(4),
    paddingHorizontal: rel(8),
    borderRadius: LINE_HEIGHT / 2,
  },
  glow: { position: "absolute", left: rel(-44), width: rel(180), height: rel(60) },
  avatars: { flexDirection: "row", gap: rel(8), minHeight: AVATAR_SIZE },
  dimmed: { backgroundColor: palette.plum, opacity: 0.6 },
});
