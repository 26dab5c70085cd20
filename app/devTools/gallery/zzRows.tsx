/*
 * Fills a virtualised list with a thousand rows of equal height. The `kind` in the page's query
 * picks the avatar component that the rows draw: "status", "avatar" or "image"; with another value
 * or none, a row has only its text.
 */
import { FlatList, View, Text, Image } from "react-native";
import { CORE_USER_LIST_ROW_HEIGHT } from "@/componentsCore/rows/CoreUserListRow";
import { PlioUserAvatarWithStatusIndicator } from "@/components/avatar/PlioUserAvatarWithStatusIndicator";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { avatarUrl } from "@/components/avatar/avatarAddresses";
import type { GalleryEntry } from "../galleryEntry";
const { onboardingAvatars: people } = require("../../../assets/avatars/catalogue.json") as { onboardingAvatars: number[][] };
/**
 * The first ten catalogue avatars repeat, while their second number rises every ten rows and wraps
 * after six steps: row 27 uses avatar 7 with 103 + 2 = 105, and row 60 is back at 103.
 */
const all = Array.from({ length: 1000 }, (_, i) => {
  // Copied, because a hundred rows start from the same catalogue array and the next line writes to
  // it.
  const a = [...people[i % 10]!];
  a[1] = 103 + (Math.floor(i / 10) % 6);
  return { id: i, avatar: a };
});
const kind = new URLSearchParams(window.location.search).get("kind");
/**
 * `getItemLayout` computes offsets without measuring, which is right only while the row style uses
 * the same height constant.
 */
export const gallery: GalleryEntry[] = [{ name: "rows", render: () => (
  <View style={{ height: 640 }}>
    <FlatList testID="list" data={all} keyExtractor={(x) => String(x.id)} getItemLayout={(_, index) => ({ length: CORE_USER_LIST_ROW_HEIGHT, offset: CORE_USER_LIST_ROW_HEIGHT * index, index })}
      renderItem={({ item }) => <View style={{ height: CORE_USER_LIST_ROW_HEIGHT, flexDirection: "row" }}>
        {kind === "status" && <PlioUserAvatarWithStatusIndicator diameter={40} avatar={item.avatar} onlineStatus={["LOBBY", "ROOM", "AWAY", "OFFLINE"][item.id % 4]} />}
        {kind === "avatar" && <PlioAvatar size={40} avatar={item.avatar} />}
        {kind === "image" && <Image style={{ width: 40, height: 40, borderRadius: 20 }} source={{ uri: avatarUrl(item.avatar) }} />}
        <Text style={{ color: "white" }}>Person {item.id}</Text></View>} />
  </View>) }];
