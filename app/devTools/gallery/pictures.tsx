/*
 * Supplies gallery entries that show the bundled pictures in the sizes given here, grouped by
 * where they are used. Some groups are collected by the start of the asset name, others are listed
 * by hand.
 */
import { Image, View, type ViewStyle } from "react-native";
import { nativeAssets, type NativeAssetName } from "@/components/images/nativeAssets";
import { rel } from "@/components/tokens/sizes";
import type { GalleryEntry } from "../galleryEntry";

/**
 * A new asset with a matching name joins its group without an edit, while renaming the prefix
 * leaves the group empty without an error.
 */
const named = (start: string) =>
  (Object.keys(nativeAssets) as NativeAssetName[]).filter((name) => name.startsWith(start));

const row: ViewStyle = { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: rel(12) };

/**
 * Every picture gets a square box, with its side passed through rel like the gap.
 */
const Pictures = ({ names, size }: { names: NativeAssetName[]; size: number }) => (
  <View style={row}>
    {names.map((name) => (
      <Image key={name} source={nativeAssets[name]} style={{ width: rel(size), height: rel(size) }} />
    ))}
  </View>
);

export const gallery: GalleryEntry[] = [
  { name: "Pictures on cards", render: () => <Pictures names={named("artPopupImages")} size={120} /> },
  {
    name: "Pictures of how a game ended, on the card and on the bar",
    render: () => (
      <>
        <Pictures names={named("artGameEndedIcon")} size={80} />
        <Pictures names={named("artGameEndedIcon")} size={32} />
      </>
    ),
  },
  {
    name: "Pictures of empty screens",
    render: () => <Pictures names={["artNoRooms", "artSadUsers", "artSadKids", "artLogout"]} size={160} />,
  },
  {
    name: "Ways into a room",
    render: () => (
      <Pictures names={["artCreateRoomStory", "artCreateRoomFriends", "artCreateRoomTeammate"]} size={72} />
    ),
  },
];
