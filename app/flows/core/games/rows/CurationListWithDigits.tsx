/*
 * Shows a curation's home games as a horizontal row in which each card stands beside its rank. The
 * rank is simply the position in `homeGames`, so the order of that array is the ranking. Presses
 * on the cards and on the title go to the actions from the surrounding context.
 */
import { useContext } from "react";
import { Image, StyleSheet, View } from "react-native";
import { nativeAssets, type NativeAsset } from "@/components/images/nativeAssets";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { useOrientationAwareHorizontalPadding } from "@/components/orientation/useOrientationAwareHorizontalPadding";
import { rel } from "@/components/tokens/sizes";
import { Title } from "@/componentsCore/rows/Title";
import { gameItemHeight, gameItemWidth } from "../cards/cardSizes";
import { GameItem, type GameItemProps } from "../cards/GameItem";
import { GameItemActionsContext } from "../cards/GameItemActionsContext";
import { AnimatedCardList } from "./AnimatedCardList";
import { keyOfGame, type CurationRowProps } from "./cardRow";

const digitWidth = rel(44);
/**
 * The full width of one entry: with a card of 104 and a digit of 44 it is 148. The item's style
 * and the list's layout both use it, so they cannot drift apart.
 */
export const gameItemWithDigitWidth = gameItemWidth + digitWidth;

/** The pictures of the digits 1 to 9. From the tenth card on there is none. */
const digitImgs: (NativeAsset | undefined)[] = [
  nativeAssets.artHomeNumber1,
  nativeAssets.artHomeNumber2,
  nativeAssets.artHomeNumber3,
  nativeAssets.artHomeNumber4,
  nativeAssets.artHomeNumber5,
  nativeAssets.artHomeNumber6,
  nativeAssets.artHomeNumber7,
  nativeAssets.artHomeNumber8,
  nativeAssets.artHomeNumber9,
];

const GameItemWithDigit = ({ game, index }: GameItemProps) => {
  // Index 0 gives the digit 1 and index 8 the digit 9. Index 9 is past the end and gives
  // undefined, for which an empty box of the same width keeps the card in its place.
  const digit = digitImgs[index];
  return (
    <View style={styles.item}>
      {digit ? <Image source={digit} style={styles.digit} /> : <View style={styles.digit} />}
      <GameItem game={game} index={index} />
    </View>
  );
};

/**
 * Tells the list where each entry is without measuring it. This holds only while the entries all
 * have this exact width, so a gap between them would have to be counted here too.
 */
const getItemLayout = fixedItemLayout(gameItemWithDigitWidth);

/** A ranking: each card has its place as a large digit. */
export const CurationListWithDigits = ({ emoji, title, homeGames }: CurationRowProps) => {
  // Optional in the context, so it can be undefined here.
  const { onTitlePress } = useContext(GameItemActionsContext);
  const { horizontalPaddingStyle } = useOrientationAwareHorizontalPadding();
  return (
    <View style={styles.row}>
      <View style={horizontalPaddingStyle}>
        <Title emoji={emoji} title={title} onPress={onTitlePress} />
      </View>
      <AnimatedCardList
        horizontal
        data={homeGames}
        keyExtractor={keyOfGame}
        getItemLayout={getItemLayout}
        renderItem={({ item, index }) => <GameItemWithDigit game={item} index={index} />}
        initialNumToRender={3}
        maxToRenderPerBatch={3}
        windowSize={5}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={horizontalPaddingStyle}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { gap: rel(8) },
  item: { width: gameItemWithDigitWidth, flexDirection: "row" },
  digit: { width: digitWidth, height: gameItemHeight },
});
