import { memo } from "react";
import { Image, StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText, type PlioTextType } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { abbreviateNumber } from "@/translation/abbreviateNumber";
import { wp } from "@/utils/screenPercentages";
import { CoreGroupAvatar } from "./CoreGroupAvatar";
import { PlioAvatar } from "./PlioAvatar";

const OVERLAP = 0.25;

/** The kind depends on which field is there, not on its value: an entry with `avatar: null` is a person too. */
type AvatarGroupEntry =
  | { avatar: Avatar | null | undefined }
  | { userProfileEditable: { avatar?: Avatar | null } | null | undefined }
  | { emoji: string | null | undefined; appId?: number | null }
  | { src: string };

type PlioAvatarGroupProps = {
  users: readonly AvatarGroupEntry[];
  /** The number of all people, if `users` holds only some of them. */
  externalUserCount?: number;
  size?: number;
  /** The most circles in the row, including the one with the number of further people. */
  limit?: number;
  /** Adds an empty circle beside a single person. */
  showAlone?: boolean;
  noBorder?: boolean;
  /** Style of a layer over each person's avatar. Groups turn grey instead. */
  customOverlayStyle?: StyleProp<ViewStyle>;
  textType?: PlioTextType;
};

type PlaceProps = Pick<PlioAvatarGroupProps, "noBorder" | "customOverlayStyle" | "textType"> & {
  entry?: AvatarGroupEntry;
  size: number;
  index: number;
  /** How many people the row does not show: this circle has their number on it. */
  hidden?: number;
};

const placeStyle = (size: number, zIndex: number) => ({
  width: size,
  height: size,
  marginRight: -OVERLAP * size,
  zIndex,
});

const frameStyle = (size: number, noBorder: boolean) => [
  { width: size, height: size, borderRadius: size },
  !noBorder && styles.border,
];

const EntryPicture = ({
  entry,
  size,
  noBorder = false,
  customOverlayStyle,
  hidden,
}: PlaceProps & { entry: AvatarGroupEntry }) => {
  const frame = frameStyle(size, noBorder);
  if ("avatar" in entry || "userProfileEditable" in entry) {
    const { avatar } = "avatar" in entry ? entry : (entry.userProfileEditable ?? {});
    return (
      <PlioAvatar
        avatar={avatar}
        size={size}
        customStyle={frame}
        // The circle with the number has an overlay of its own.
        customOverlayStyle={hidden === undefined ? customOverlayStyle : undefined}
      />
    );
  }
  if ("emoji" in entry)
    return (
      <View style={[frame, styles.group, customOverlayStyle !== undefined && styles.grey]}>
        <CoreGroupAvatar emoji={entry.emoji} appId={entry.appId} size={size} />
      </View>
    );
  return <CachedImage uri={entry.src} style={frame as StyleProp<ImageStyle>} />;
};

const Place = memo(function Place({ hidden, textType = "helperBold", ...picture }: PlaceProps) {
  const { entry, size, index, noBorder = false } = picture;
  return (
    <View style={placeStyle(size, index)}>
      {entry && <EntryPicture {...picture} hidden={hidden} entry={entry} />}
      {hidden !== undefined && (
        <View style={[frameStyle(size, noBorder), styles.count]}>
          <PlioText type={textType} color="white" align="center" numberOfLines={1} adjustsFontSizeToFit>
            {`+${abbreviateNumber(hidden)}`}
          </PlioText>
        </View>
      )}
    </View>
  );
});

/** A row of overlapping avatars, with the number of further people at the end. */
export const PlioAvatarGroup = memo(function PlioAvatarGroup({
  users,
  externalUserCount = 0,
  size = wp(16),
  limit = Infinity,
  showAlone = false,
  noBorder = false,
  customOverlayStyle,
  textType,
}: PlioAvatarGroupProps) {
  const total = Math.max(externalUserCount, users.length);
  const shown = total > limit ? users.slice(0, limit - 1) : users;
  const hidden = total - shown.length;
  const hasEmptyPlace = total === 1 && showAlone;
  const places = hasEmptyPlace ? 2 : shown.length + (hidden > 0 ? 1 : 0);
  const look = { size, noBorder };
  return (
    <View style={[styles.row, { width: size * places - size * OVERLAP * (places - 1) }]}>
      {shown.map((entry, index) => (
        <Place key={index} {...look} index={index} entry={entry} customOverlayStyle={customOverlayStyle} />
      ))}
      {hasEmptyPlace && (
        <View style={placeStyle(size, -9998)}>
          <Image
            source={nativeAssets.iconNoAvatar}
            style={frameStyle(size, noBorder) as StyleProp<ImageStyle>}
          />
        </View>
      )}
      {hidden > 0 && (
        <Place
          {...look}
          index={shown.length}
          entry={users[shown.length]}
          hidden={hidden}
          customOverlayStyle={customOverlayStyle}
          textType={textType}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  border: { borderWidth: 3, borderColor: theme.colors.light },
  group: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  grey: { opacity: 0.4 },
  count: {
    position: "absolute",
    alignItems: "center",
    justifyContent: "center",
    padding: rel(2),
    backgroundColor: palette.black70,
  },
});
