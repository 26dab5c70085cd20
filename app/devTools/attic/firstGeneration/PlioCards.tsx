/*
 * Shows a deck of cards of which the top one can be swiped away to either side. The gesture moves
 * the card on the UI thread; once it has flown off, the deck is told on the JavaScript thread,
 * calls the callbacks and moves its index on by one. The cards behind are plain views until they
 * reach the top.
 */
import { useState, type ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { PlioText } from "@/components/PlioText";
import { theme } from "@/components/tokens/theme";
import { useCoreTabBarHeight } from "@/components/tokens/useCoreTabBarHeight";
import { staticTr, t } from "@/translation/tr";
import { hp, wp } from "@/utils/screenPercentages";
import type { PlioButtonColorType } from "@/components/firstGeneration/buttons/generatedStyles";
import {
  PlioButton,
  type PlioButtonProps,
  type PlioButtonType,
} from "@/components/firstGeneration/buttons/PlioButton";

/**
 * Which fields are shown depends on the others: `custom` wins over all, and with `cta` the caption
 * is left out.
 */
type Card = {
  title?: string;
  caption?: string;
  /** Addresses of images. */
  firstImageSlug?: string;
  secondImageSlug?: string;
  /** Replaces everything else on the card. */
  custom?: ReactNode;
  cta?: {
    buttonType?: PlioButtonType;
    text: string;
    onPress: () => void;
    colorType?: PlioButtonColorType;
  }[];
  /**
   * Gets the card's position in the whole deck, not in the visible stack.
   */
  onSwiped?: (index: number) => void;
};

const CardImage = ({ uri }: { uri?: string }) =>
  uri ? <Image source={{ uri }} resizeMode="contain" style={styles.image} /> : null;

/**
 * Chooses between three layouts: custom content, a title with buttons between two images, or a
 * title, an image and a caption with the swipe hint. The second image belongs to the layout with
 * buttons.
 */
const CardContent = ({ card }: { card: Card }) => {
  const { title, caption, firstImageSlug, secondImageSlug, custom, cta } = card;
  if (custom) return custom;
  const titleText = (
    <PlioText type="subheadingBold" align="center">
      {title}
    </PlioText>
  );
  // An empty array also selects this layout. The button texts serve as keys, so they must differ
  // within a card.
  if (cta)
    return (
      <>
        <CardImage uri={firstImageSlug} />
        {titleText}
        {cta.map(({ buttonType, text, onPress, colorType }) => (
          <PlioButton
            key={text}
            {...({ type: buttonType, colorType } as PlioButtonProps)}
            title={text}
            onPress={onPress}
          />
        ))}
        <CardImage uri={secondImageSlug} />
      </>
    );
  return (
    <>
      {titleText}
      <CardImage uri={firstImageSlug} />
      <PlioText align="center">{caption}</PlioText>
      <PlioText align="center" customStyle={styles.hint}>
        {staticTr(t("← Swipe away to continue →"))}
      </PlioText>
    </>
  );
};

type TopCardProps = { card: Card; height: number; onGone: () => void };

const TopCard = ({ card, height, onGone }: TopCardProps) => {
  const translateX = useSharedValue(0);
  // The pan begins after 10 points of sideways movement, which leaves taps to the buttons on the
  // card.
  const swipe = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .onUpdate(({ translationX }) => translateX.set(translationX))
    .onEnd(() => {
      const distance = translateX.get();
      // The card has to pass half its width. At a width of 340, a drag of 170 springs back and one
      // of 171 lets it go.
      if (Math.abs(distance) <= cardWidth / 2) {
        translateX.set(withSpring(0));
        return;
      }
      // Keeps the direction of the drag: at a width of 340, a drag of -200 sends the card to -680.
      const away = Math.sign(distance) * 2 * cardWidth;
      // The animation's callback runs on the UI thread, whereas onGone sets React state and must
      // run on the JavaScript thread.
      translateX.set(withTiming(away, { duration: 200 }, () => scheduleOnRN(onGone)));
    });
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  return (
    <GestureDetector gesture={swipe}>
      <Animated.View style={[styles.card, { height }, style]}>
        <CardContent card={card} />
      </Animated.View>
    </GestureDetector>
  );
};

export const PlioCards = ({ cards, onSwipedAll }: { cards: Card[]; onSwipedAll?: () => void }) => {
  const [top, setTop] = useState(0);
  const height = freeHeight - useCoreTabBarHeight();
  // Reports the card before the index moves on. After the last card `top` equals the number of
  // cards, so the stack is empty and nothing more is drawn.
  const removeTop = () => {
    cards[top]?.onSwiped?.(top);
    if (top === cards.length - 1) onSwipedAll?.();
    setTop(top + 1);
  };
  // At most four cards are rendered. With `top` at 2 they are cards 2 to 5, at depths 0 to 3.
  const stack = cards.slice(top, top + 4).map((card, depth) => ({ card, depth }));
  // Drawn from the back, so that the top card comes last and lies over the others. The key is the
  // card's index in the deck and stays the same as it moves up. On reaching depth 0 its plain view
  // gives way to a new TopCard, whose offset starts at 0.
  return (
    <View style={styles.deck}>
      {stack.reverse().map(({ card, depth }) => (
        <View key={top + depth} style={[styles.place, { top: depth * hp(2) }]}>
          {depth === 0 ? (
            <TopCard card={card} height={height} onGone={removeTop} />
          ) : (
            <View style={[styles.card, { height }]}>
              <CardContent card={card} />
            </View>
          )}
        </View>
      ))}
    </View>
  );
};

/**
 * Must stand before the styles, which read it while the module loads; the components above read it
 * later, when they render.
 */
const cardWidth = wp(86);
const freeHeight = hp(92) - theme.values.alertStackHeightWithNotchTopPadding;

const styles = StyleSheet.create({
  deck: { flex: 1, alignItems: "center" },
  place: { position: "absolute" },
  card: {
    width: cardWidth,
    alignItems: "center",
    justifyContent: "space-evenly",
    padding: wp(5),
    borderRadius: 12,
    backgroundColor: theme.colors.light,
    boxShadow: "0 2px 8px rgba(0, 0, 0, 0.2)",
  },
  image: { flex: 1, width: "100%" },
  hint: { color: theme.colors.textAmethystSmoke },
});
