/*
 * Draws a pill of overlapping avatars that is also the button for the header's panel. One hook
 * turns the current user into a roommate entry, and a second one puts that entry before the others
 * and derives the background from all their connections. The side of the screen that the bar is on
 * then decides between row and column, the overlap, the animations and the arrow's direction. The
 * pill does not keep the panel's state: `isCollapsed` comes from the parent, and a press only
 * calls `onPress`.
 */
import { useAtomValue } from "jotai";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { CoreNavIconAnimated } from "@/components/icons/CoreNavIconAnimated";
import { orientationRoomTopMenuAlignAtom } from "@/components/orientation/orientationAtoms";
import {
  ROOM_HEADER_LANDSCAPE_TIMER_PILL_HEIGHT,
  ROOM_HEADER_TIMER_PILL_WIDTH,
} from "@/components/orientation/roomHeaderSizes";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import type { RoommateInfo } from "@/roomEngine/userRoom/roommateInfo";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { AvatarWithStatus } from "../../../../components/AvatarWithStatus/AvatarWithStatus";
import { PillBackground } from "./PillBackground";
import { pillMovements } from "./pillMovements";
import { useCurrentUserAsRoommate, useTopNavRoommates } from "./useTopNavRoommates";

/** The arrow points in the direction in which the panel will move. */
const arrowDirections = {
  top: { closed: "down", open: "up" },
  right: { closed: "left", open: "right" },
  left: { closed: "right", open: "left" },
} as const;

/** With more people, there is no space for the arrow. */
const mostBesideArrow = { portrait: 5, landscape: 4 };

/**
 * The tag has a fixed width, so a longer translation is shrunk to one line instead of being
 * wrapped.
 */
const YouTag = () => (
  <View style={styles.youTag}>
    <PlioText type="micro" align="center" numberOfLines={1} adjustsFontSizeToFit customStyle={styles.you}>
      {staticTr(t("You"))}
    </PlioText>
  </View>
);

/**
 * Returns a fragment, so the tag is positioned against the view that the pill wraps around each
 * avatar. Being absolute, it adds nothing to the length that `overlapFor` reckons with.
 */
const PillAvatar = ({ roommate, isAppUser }: { roommate: RoommateInfo; isAppUser: boolean }) => {
  const { avatar, connectionStatus } = roommate;
  return (
    <>
      <AvatarWithStatus
        avatar={avatar}
        connectionStatus={connectionStatus === "CONNECTED" ? undefined : connectionStatus}
        size={AVATAR_SIZE}
        ringThickness={1}
      />
      {isAppUser && <YouTag />}
    </>
  );
};

/** In landscape the pill is short, so the pictures of a full room overlap more. */
const overlapFor = (people: number, length: number) =>
  Math.max(OVERLAP, (people * AVATAR_SIZE - length + 2 * PILL_MARGIN) / Math.max(1, people - 1));

/**
 * `isCollapsed` is the state before the press; it turns the arrow and is reported to screen
 * readers as its opposite, `aria-expanded`.
 */
type RoomTopNavTimerProps = { isCollapsed: boolean; onPress: () => void };

/** Shows everybody in the room. Opens and closes the header's panel. */
export const RoomTopNavTimer = ({ isCollapsed, onPress }: RoomTopNavTimerProps) => {
  // "left" and "right" both count as landscape; only the arrow still tells them apart.
  const side = useAtomValue(orientationRoomTopMenuAlignAtom);
  const orientation = side === "top" ? "portrait" : "landscape";
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const currentUserAsRoommate = useCurrentUserAsRoommate();
  const { backgroundType, roommatesWithCurrentUser } = useTopNavRoommates({ currentUserAsRoommate });
  // A flag that is not set counts as off. `movements` is then undefined, and spreading it below
  // adds no props, so the avatars and the arrow change place at once.
  const isAnimated = Boolean(useDynamicFlags().dynamicFlags.animatedRoomTopNavTimer);
  const movements = isAnimated ? pillMovements[orientation] : undefined;
  const isLandscape = orientation === "landscape";
  // Includes the user, once their record is there.
  const people = roommatesWithCurrentUser.length;
  // A negative margin on every avatar but the first pulls it over the one before. Taking `rel(n)`
  // as n and a length of 120, five people need (135 - 120 + 12) / 4 = 6.75, so the usual 10 is
  // used. Six need (162 - 120 + 12) / 5 = 10.8, which makes the row 162 - 54 = 108 long and leaves
  // 6 free at both ends. For one person or none, the divisor stays 1.
  const overlapping = isLandscape
    ? { marginTop: -overlapFor(people, ROOM_HEADER_LANDSCAPE_TIMER_PILL_HEIGHT) }
    : { marginLeft: -overlapFor(people, ROOM_HEADER_TIMER_PILL_WIDTH) };

  // The key changes with the orientation and the flag, so the pill is then mounted anew, instead
  // of sliding its avatars from a row into a column or changing the animations of mounted views.
  return (
    <TouchableOpacity
      key={`${orientation}${isAnimated}`}
      accessibilityRole="button"
      accessibilityLabel={staticTr(t("People and settings"))}
      aria-expanded={!isCollapsed}
      onPress={onPress}
      hitSlop={{ top: rel(8), bottom: rel(8), left: rel(4), right: rel(4) }}
      style={[styles.pill, isLandscape ? styles.upright : styles.lying]}
    >
      <View style={styles.background}>
        <PillBackground type={backgroundType} />
      </View>
      <View style={isLandscape ? styles.column : styles.row}>
        {roommatesWithCurrentUser.map((roommate, index) => (
          <Animated.View key={roommate.roommateId} {...movements?.avatar} style={index > 0 && overlapping}>
            <PillAvatar roommate={roommate} isAppUser={roommate.roommateId === appUserId} />
          </Animated.View>
        ))}
      </View>
      {people <= mostBesideArrow[orientation] && (
        <Animated.View
          {...movements?.arrow}
          style={[styles.arrow, isLandscape ? styles.arrowAtTop : styles.arrowAtRight]}
        >
          <CoreNavIconAnimated
            icon="arrowSmall"
            size={ARROW_SIZE}
            direction={arrowDirections[side][isCollapsed ? "closed" : "open"]}
          />
        </Animated.View>
      )}
    </TouchableOpacity>
  );
};

/**
 * The components above read these sizes only when they render, but `styles` reads them while the
 * module loads, so they must stay above it.
 */
const PILL_THICKNESS = rel(36);
const AVATAR_SIZE = rel(27);
const ARROW_SIZE = rel(20);
const OVERLAP = rel(10);
const PILL_MARGIN = rel(6);

/**
 * Only the background layer is clipped to the rounded shape, so the avatars, tag and arrow are not
 * cut. The arrow is absolute, which keeps the avatars centred whether it is shown or not.
 */
const styles = StyleSheet.create({
  // A phone that was folded since the start of the app has less space, and the buttons beside the pill need it.
  pill: { flexShrink: 1, alignItems: "center", justifyContent: "center" },
  lying: { width: ROOM_HEADER_TIMER_PILL_WIDTH, height: PILL_THICKNESS },
  upright: { width: PILL_THICKNESS, height: ROOM_HEADER_LANDSCAPE_TIMER_PILL_HEIGHT },
  background: { ...StyleSheet.absoluteFill, borderRadius: rel(95), overflow: "hidden" },
  row: { flexDirection: "row" },
  column: { alignItems: "flex-end" },
  youTag: {
    position: "absolute",
    // On the edge of the picture, so that it does not cover the face.
    top: -rel(3),
    alignSelf: "center",
    width: rel(18),
    height: rel(9),
    borderRadius: rel(9) / 2,
    justifyContent: "center",
    backgroundColor: palette.white,
  },
  you: { fontSize: rel(6), lineHeight: rel(6) },
  arrow: {
    position: "absolute",
    width: ARROW_SIZE,
    height: ARROW_SIZE,
    borderRadius: ARROW_SIZE / 2,
    backgroundColor: palette.nightfall10,
  },
  arrowAtRight: { right: rel(6) },
  arrowAtTop: { top: rel(6) },
});
