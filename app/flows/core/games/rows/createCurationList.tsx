/*
 * Builds row components that differ in the card they draw: a title above a horizontal list of
 * games. The factory runs at module level for two kinds of card, and the rows take their title
 * action from `GameItemActionsContext`, so whoever renders a row decides what a press does. A flag
 * read at render picks the animated or the plain list, and both get the same props.
 */
import { useContext, type ComponentType } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { useOrientationAwareHorizontalPadding } from "@/components/orientation/useOrientationAwareHorizontalPadding";
import { rel } from "@/components/tokens/sizes";
import { Title } from "@/componentsCore/rows/Title";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { gameItemWidth } from "../cards/cardSizes";
import { GameItem, type GameItemProps } from "../cards/GameItem";
import { GameItemActionsContext } from "../cards/GameItemActionsContext";
import { GameItemMatching } from "../cards/GameItemMatching";
import { AnimatedCardList } from "./AnimatedCardList";
import { CARD_GAP, keyOfGame, type CurationRowProps } from "./cardRow";

/**
 * A cell counts as card plus gap, so this must agree with the width of `Gap`, or the list would
 * work out wrong positions for cards further on.
 */
const getItemLayout = fixedItemLayout(gameItemWidth + CARD_GAP);
/**
 * Drawn between cards and not after the last one, where the padding of the content takes over.
 */
const Gap = () => <View style={styles.gap} />;

/** Makes a component for a row of games that draws each game with `Card`. */
export const createCurationList = (Card: ComponentType<GameItemProps>) =>
  function CardRow({ emoji, title, homeGames }: CurationRowProps) {
    const { onTitlePress } = useContext(GameItemActionsContext);
    const { horizontalPaddingStyle } = useOrientationAwareHorizontalPadding();
    // A change of the flag swaps the component type, so the list is mounted anew and loses its
    // scroll position.
    const List = useDynamicFlags().dynamicFlags.animatedCurationList ? AnimatedCardList : FlatList;
    return (
      <View style={styles.row}>
        <View style={horizontalPaddingStyle}>
          <Title emoji={emoji} title={title} onPress={onTitlePress} />
        </View>
        <List
          horizontal
          data={homeGames}
          keyExtractor={keyOfGame}
          getItemLayout={getItemLayout}
          renderItem={({ item, index }) => <Card game={item} index={index} />}
          ItemSeparatorComponent={Gap}
          initialNumToRender={4}
          maxToRenderPerBatch={4}
          windowSize={6}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={horizontalPaddingStyle}
        />
      </View>
    );
  };

/**
 * Created once, outside any render: a new component type on each render would remount the row and
 * its cards.
 */
export const CurationList = createCurationList(GameItem);
export const CurationListMatching = createCurationList(GameItemMatching);

const styles = StyleSheet.create({
  row: { gap: rel(8) },
  gap: { width: CARD_GAP },
});
