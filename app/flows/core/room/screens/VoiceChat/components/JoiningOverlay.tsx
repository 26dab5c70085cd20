import { useAtomValue } from "jotai";
import { StyleSheet, View, type ViewStyle } from "react-native";
import Animated, { FadeOut } from "react-native-reanimated";
import type { Avatar } from "@/referenceData/avatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { orientationRoomTopMenuAlignAtom } from "@/components/orientation/orientationAtoms";
import {
  ROOM_HEADER_BUTTON_SIZE,
  ROOM_HEADER_HEIGHT,
  ROOM_HEADER_LANDSCAPE_PADDING_VERTICAL,
  ROOM_HEADER_LANDSCAPE_TIMER_PILL_HEIGHT,
  ROOM_HEADER_LANDSCAPE_WIDTH,
  ROOM_HEADER_PADDING_HORIZONTAL,
  ROOM_HEADER_PADDING_TOP,
  ROOM_HEADER_TIMER_PILL_WIDTH,
} from "@/components/orientation/roomHeaderSizes";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { staticTr, t } from "@/translation/tr";
import { AnimatedConnectingRing } from "../../../components/AvatarWithStatus/AnimatedConnectingRing";
import { LeaveButton } from "./LeaveButton";
import { NewRoomBackground } from "./NewRoomBackground";

const HeaderSkeleton = ({ isLandscape }: { isLandscape: boolean }) => (
  <>
    <View style={styles.disc} />
    <View style={styles.disc} />
    <View style={[styles.pill, isLandscape ? styles.pillUpright : styles.pillLying]} />
    <View style={styles.disc} />
    <View style={styles.disc} />
  </>
);

/** Half the size of the header, so that the avatar is in the middle of the whole screen. */
const centeringShifts: Record<"top" | "left" | "right", ViewStyle["transform"]> = {
  top: [{ translateY: -ROOM_HEADER_HEIGHT / 2 }],
  left: [{ translateX: -ROOM_HEADER_LANDSCAPE_WIDTH / 2 }],
  right: [{ translateX: ROOM_HEADER_LANDSCAPE_WIDTH / 2 }],
};

/** Shown while a room is created or entered. Looks like an empty room, but darker. */
export const JoiningOverlay = ({ avatar }: { avatar?: Avatar | null }) => {
  const side = useAtomValue(orientationRoomTopMenuAlignAtom);
  const isLandscape = side !== "top";
  const isFading = Boolean(useDynamicFlags().dynamicFlags.animatedAllLayout);
  return (
    <Animated.View
      key={String(isFading)}
      exiting={isFading ? FadeOut : undefined}
      style={[styles.overlay, side === "left" && styles.beside, side === "right" && styles.besideRight]}
    >
      <View style={isLandscape ? styles.sideBar : styles.topBar}>
        <HeaderSkeleton isLandscape={isLandscape} />
      </View>
      <NewRoomBackground>
        <View style={styles.veil} />
        <View style={[styles.user, { transform: centeringShifts[side] }]}>
          <View style={styles.ring}>
            <AnimatedConnectingRing />
            <PlioAvatar avatar={avatar} size={AVATAR_SIZE - 2 * RING_WIDTH} />
          </View>
          <PlioText type="subheadingBold" colorType="light" align="center">
            {staticTr(t("Joining..."))}
          </PlioText>
          <View style={!isLandscape && styles.hanging}>
            <LeaveButton />
          </View>
        </View>
      </NewRoomBackground>
    </Animated.View>
  );
};

const AVATAR_SIZE = rel(128);
const RING_WIDTH = rel(6);
const PILL_THICKNESS = rel(36);

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: palette.nightfall },
  beside: { flexDirection: "row" },
  besideRight: { flexDirection: "row-reverse" },
  topBar: {
    height: ROOM_HEADER_HEIGHT,
    flexDirection: "row",
    justifyContent: "space-between",
    paddingTop: fullScreenTopPadding + ROOM_HEADER_PADDING_TOP,
    paddingHorizontal: ROOM_HEADER_PADDING_HORIZONTAL,
  },
  sideBar: {
    width: ROOM_HEADER_LANDSCAPE_WIDTH,
    alignItems: "center",
    justifyContent: "space-between",
    paddingVertical: ROOM_HEADER_LANDSCAPE_PADDING_VERTICAL,
  },
  disc: {
    width: ROOM_HEADER_BUTTON_SIZE,
    height: ROOM_HEADER_BUTTON_SIZE,
    borderRadius: ROOM_HEADER_BUTTON_SIZE / 2,
    backgroundColor: palette.edge,
  },
  pill: { borderRadius: rel(95), backgroundColor: palette.edge },
  pillLying: { width: ROOM_HEADER_TIMER_PILL_WIDTH, height: PILL_THICKNESS },
  pillUpright: { width: PILL_THICKNESS, height: ROOM_HEADER_LANDSCAPE_TIMER_PILL_HEIGHT },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: palette.nightfall, opacity: 0.65 },
  user: { alignItems: "center", gap: rel(24) },
  // Takes no space, so that the avatar stays in the middle when the leave button appears.
  hanging: { position: "absolute", top: "100%", paddingTop: rel(24) },
  ring: { width: AVATAR_SIZE, height: AVATAR_SIZE, alignItems: "center", justifyContent: "center" },
});
