import { useRoute, type RouteProp } from "@react-navigation/native";
import { useState } from "react";
import { ImageBackground, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { TintedImage } from "@/components/images/TintedImage";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { PickerScreenHeader } from "@/componentsCore/sheets/PickerScreenHeader";
import { closeRoute } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { EmojiGrid } from "./EmojiGrid";
import { emojisByCategory, type EmojiCategory } from "./emojisByCategory";
import { pickEmojiCallback } from "./pickEmojiCallback";

const findCategory = (wanted: string | null | undefined) =>
  emojisByCategory.find(({ emojis }) => emojis.some(({ emoji }) => emoji === wanted));

type CategoryTabsProps = { selected: EmojiCategory; onSelect: (category: EmojiCategory) => void };

const CategoryTabs = ({ selected, onSelect }: CategoryTabsProps) => (
  <View accessibilityRole="tablist" style={styles.tabs}>
    {emojisByCategory.map((category) => {
      const isSelected = category === selected;
      return (
        <TouchableOpacity
          key={category.key}
          accessibilityRole="tab"
          accessibilityLabel={category.key.replaceAll("-", " ")}
          aria-selected={isSelected}
          onPress={() => onSelect(category)}
          hitSlop={{ bottom: rel(8) }}
          style={[styles.tab, isSelected && styles.selectedTab]}
        >
          <TintedImage
            source={category.icon}
            tintColor={isSelected ? palette.white : palette.lilac}
            style={styles.icon}
          />
        </TouchableOpacity>
      );
    })}
  </View>
);

/** For choosing a group's icon. */
export const EmojiPickerScreen = () => {
  const { key, params } = useRoute<RouteProp<RootStackParams, "EMOJI_PICKER">>();
  const pickEmoji = pickEmojiCallback.useCallbackById(params.callbackId);
  const [start] = useState(() => findCategory(params.emoji));
  const [category, setCategory] = useState(() => start ?? emojisByCategory[0]!);
  const [emoji, setEmoji] = useState(start && (params.emoji ?? undefined));

  const close = () => closeRoute(key);
  const save = () => {
    if (emoji) pickEmoji(emoji);
    close();
  };

  return (
    <ImageBackground source={nativeAssets.artMsgScreenBackground} style={styles.screen}>
      <PickerScreenHeader onSave={save} onCancel={close} saveDisabled={!emoji} />
      <CategoryTabs selected={category} onSelect={setCategory} />
      <EmojiGrid key={category.key} emojis={category.emojis} selectedEmoji={emoji} onChoose={setEmoji} />
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight, backgroundColor: palette.plum },
  tabs: { flexDirection: "row", marginHorizontal: rel(16), marginBottom: rel(8) },
  tab: { flex: 1, alignItems: "center", paddingVertical: rel(8), borderRadius: rel(12) },
  selectedTab: { backgroundColor: palette.white15 },
  icon: { width: rel(24), height: rel(24) },
});
