/*
 * Draws the avatars as a horizontal list that snaps to one at a time, with a row of dots below.
 * The size, the scroll handler and the selected index come from `position`, which the parent owns.
 * A tap does not select an avatar directly: it scrolls the list, and the scroll handler then
 * changes the index.
 */
import { useRef } from "react";
import { Image, StyleSheet, View, type FlatList } from "react-native";
import Animated from "react-native-reanimated";
import type { Avatar } from "@/referenceData/avatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { nativeAssets } from "@/components/images/nativeAssets";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { Pressable } from "@/components/touch/touchables";
import { wp } from "@/utils/screenPercentages";
import { Dots } from "./Dots";
import { makeSnapping } from "@/components/lists/snapping";
import { avatarGap, DOTS_MARGIN, type AvatarPickerPosition } from "./useAvatarPicker";

/**
 * Must be as wide as the gap counted in `itemWidth`, or the offsets would be wrong by a little
 * more with each avatar.
 */
const Gap = () => <View style={styles.gap} />;

type AvatarPickerProps = { avatars: Avatar[]; position: AvatarPickerPosition };

/** Shows one avatar in the middle of the screen. A swipe, or a tap on the next avatar, leads to that one. */
export const AvatarPicker = ({ avatars, position }: AvatarPickerProps) => {
  const { avatarSize, itemWidth, onScroll, scrollOffset, selectedIndex } = position;
  const list = useRef<FlatList<Avatar>>(null);
  // Snapping, item layout and taps all use `itemWidth`, so avatar 2 rests at twice that offset.
  const { listProps, itemStyle } = makeSnapping(itemWidth);
  const size = { width: avatarSize, height: avatarSize };

  // The side padding centres the first avatar at offset 0: on a 375 wide screen with an avatar of
  // 280 it is 47.5. `extraData` makes the list draw its rows again when the selection changes,
  // since `data` stays the same then. Keys are positions, so two equal avatars do not clash.
  return (
    <>
      <Animated.FlatList
        {...listProps}
        ref={list}
        horizontal
        data={avatars}
        extraData={selectedIndex}
        keyExtractor={(_, index) => String(index)}
        getItemLayout={fixedItemLayout(itemWidth)}
        renderItem={({ item, index }) => (
          <Pressable
            accessibilityRole="radio"
            accessibilityLabel={String(index + 1)}
            aria-checked={index === selectedIndex}
            onPress={() => list.current?.scrollToOffset({ offset: index * itemWidth, animated: true })}
            style={[size, itemStyle]}
          >
            <PlioAvatar composite useFullBackground avatar={item} size={avatarSize} />
            <Image
              source={
                index === selectedIndex
                  ? nativeAssets.artOnboardingAvatarRingSelected
                  : nativeAssets.artOnboardingAvatarRingUnselected
              }
              style={[styles.ring, size]}
            />
          </Pressable>
        )}
        ItemSeparatorComponent={Gap}
        contentContainerStyle={{ paddingHorizontal: (wp(100) - avatarSize) / 2 }}
        onScroll={onScroll}
        scrollEventThrottle={16}
        initialNumToRender={2}
        maxToRenderPerBatch={1}
        windowSize={5}
        showsHorizontalScrollIndicator={false}
      />
      <View style={styles.dots}>
        <Dots numberOfGames={avatars.length} scrollOffset={scrollOffset} itemWidth={itemWidth} />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  gap: { width: avatarGap },
  ring: { position: "absolute" },
  dots: { marginTop: DOTS_MARGIN },
});
