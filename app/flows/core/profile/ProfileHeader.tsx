/*
 * Shows an avatar with optional content over it and, for top developers, a badge in the lower left
 * corner. The orientation chooses one set of sizes, from which the box, the avatar and the place
 * of the badge are all taken. A turn of the screen updates the atom and so renders the header
 * again.
 */
import { useAtomValue } from "jotai";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { PlioAvatarFullWidth } from "@/components/avatar/PlioAvatarFullWidth";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { headerHeightLandscape } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import type { UserDevBadge } from "@/referenceData/enums.generated";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { hp, wp } from "@/utils/screenPercentages";

const TopDeveloperBadge = ({ developerName }: { developerName: string }) => (
  <CoreButtonBadge
    variant="special"
    icon="trophy"
    label={staticTr(t("Top Developer"))}
    onPress={() => navigate("TOP_DEVELOPER_POP_UP", { developerName })}
  />
);

type ProfileHeaderProps = {
  avatar: Avatar;
  displayName: string;
  /**
   * Only the value TOP_DEVELOPER draws a badge. Null and other values draw none.
   */
  userDevBadge: UserDevBadge | null;
  /** Only for portrait. Landscape has a height of its own. */
  height?: number;
  /** Drawn over the picture. */
  children?: ReactNode;
};

/** The user's avatar and name in the full width of the screen. */
export const ProfileHeader = ({
  avatar,
  displayName,
  userDevBadge,
  height = PROFILE_HEADER_HEIGHT,
  children,
}: ProfileHeaderProps) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  // Both sets have a box with a height, so the avatar can be given the same height as the box that
  // clips it. In portrait the box sets no width and takes that of its parent.
  const sizes = isLandscape ? landscape : { box: { height }, avatarSize: rel(240), inset: rel(16) };
  return (
    <View style={[styles.header, sizes.box]}>
      <PlioAvatarFullWidth
        avatar={avatar}
        size={sizes.avatarSize}
        height={sizes.box.height}
        position="center"
      />
      {children}
      {userDevBadge === "TOP_DEVELOPER" && (
        <View style={[styles.badge, { left: sizes.inset, bottom: sizes.inset }]}>
          <TopDeveloperBadge developerName={displayName} />
        </View>
      )}
    </View>
  );
};

/**
 * May stand below the component that uses it as a default, because the default is read at the
 * call, after the module has loaded.
 */
export const PROFILE_HEADER_HEIGHT = rel(240);

/**
 * The width comes from hp and the height from wp, which suits percentages measured on the upright
 * screen. With sides of 400 by 800, the width is min(360, 400) = 360, and the margin and height
 * add up to 400. The values are computed once, when the module loads.
 */
const landscape = {
  box: {
    marginTop: headerHeightLandscape,
    width: Math.min(hp(45), wp(100)),
    height: wp(100) - headerHeightLandscape,
  },
  avatarSize: rel(272),
  inset: rel(24),
};

const styles = StyleSheet.create({
  header: { overflow: "hidden" },
  badge: { position: "absolute" },
});
