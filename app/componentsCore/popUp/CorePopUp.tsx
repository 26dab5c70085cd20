/*
 * Shows a card with a picture, texts and buttons above a dimmed screen, and closes it again. The
 * texts and buttons are built once and then placed in one of two layouts: stacked in portrait,
 * side by side in landscape. The cross, a touch beside the card and ordinary buttons all go
 * through the same `close` from `useClosePopUp`. Once that has begun, the component renders
 * nothing, and the exit animations play out.
 */
import { useAtomValue } from "jotai";
import { useEffect, type ComponentProps, type ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { CloseButtonTransparent } from "@/componentsCore/buttons/CloseButtonTransparent";
import { dismissKeyboard } from "@/platform/keyboard";
import { wp } from "@/utils/screenPercentages";
import { CardLight, cardHalo } from "./CardLight";
import { ModalBackground } from "./ModalBackground";
import { popUpAnimations } from "./popUpAnimations";
import { overhangOf, PopUpPicture, type PopUpImage } from "./PopUpPicture";
import { SlidingCard } from "./SlidingCard";
import { useClosePopUp } from "./useClosePopUp";

/**
 * `type` picks the component, and the other props must fit that component.
 */
export type PopUpButton = {
  /** The pop-up stays open, and the button's action runs at once. */
  noAutoClose?: boolean;
} & (
  | ({ type: "primary" } & ComponentProps<typeof CoreButtonPrimary>)
  | ({ type: "helper" } & ComponentProps<typeof CoreButtonHelper>)
);

export type CorePopUpProps = {
  /**
   * When the cross or a touch beside the card closes the pop-up, this runs in place of the closing
   * of the route.
   */
  onClose?: () => void;
  image?: PopUpImage;
  heading?: string;
  subheading?: string;
  children?: ReactNode;
  helperText?: string;
  buttons?: PopUpButton[];
  /** Only `buttons` close the pop-up: it has no cross, and touches beside the card do nothing. */
  noDismiss?: boolean;
};

const CardButton = ({ button, isLandscape }: { button: PopUpButton; isLandscape: boolean }) => {
  if (button.type === "primary") {
    // A check mark needs the space beside the label, so only landscape buttons without one give it
    // up.
    const isNarrow = isLandscape && !button.checkmark;
    // The caller's `labelStyle` comes last and wins over the narrow margin.
    return <CoreButtonPrimary {...button} labelStyle={[isNarrow && styles.narrowLabel, button.labelStyle]} />;
  }
  return button.type === "helper" ? <CoreButtonHelper {...button} /> : null;
};

/** The card that almost every pop-up uses. */
export const CorePopUp = ({
  onClose,
  image,
  heading,
  subheading,
  children,
  helperText,
  buttons = [],
  noDismiss = false,
}: CorePopUpProps) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { bottom } = useSafeAreaInsets();
  // `close` takes an optional action to run once the pop-up is gone. The cross and the layer
  // beside the card call it through arrow functions, so that the press event is not taken for that
  // action.
  const { isClosing, close } = useClosePopUp(onClose);
  // The empty list limits this to the first render, so a field among the children can open the
  // keyboard later without losing it at the next render.
  useEffect(dismissKeyboard, []);

  // Unmounting the animated views is what starts their exit animations. This return must stay
  // below all hooks, because React needs the same hooks in each render.
  if (isClosing) return null;

  // Room for the inner half of the picture. A round one in portrait gives rel(120) / 2, so the
  // texts start at rel(120) / 2 + rel(40) from the top; without a picture, rel(40) remains.
  const overhang = overhangOf(image, isLandscape);
  const align = isLandscape ? "left" : "center";
  // Like `hasMore`, this keeps an empty wrapper out of the portrait column, where it would still
  // add a gap. Empty strings count as missing.
  const hasTitles = Boolean(heading || subheading);
  const hasButtons = buttons.length > 0;
  // A single check mark widens the whole button column in landscape: texts and buttons then share
  // the width 6 to 6 instead of 6 to 4.
  const hasCheckmark = buttons.some((button) => button.type === "primary" && button.checkmark);
  const hasMore = Boolean(children || helperText) || hasButtons;

  // The conditions use `? … : null` rather than `&&`, since an empty string would otherwise be
  // rendered outside a text component.
  const titles = (
    <>
      {heading ? (
        <PlioText type="subheadingBold" colorType="light" align={align}>
          {heading}
        </PlioText>
      ) : null}
      {subheading ? (
        <PlioText type="helper" colorType="lightGrey" align={align}>
          {subheading}
        </PlioText>
      ) : null}
    </>
  );
  const body = (
    <>
      {children ? <View>{children}</View> : null}
      {helperText ? (
        <PlioText type="small" colorType="grey" align={align}>
          {helperText}
        </PlioText>
      ) : null}
    </>
  );
  // An ordinary button hands its action to `close`, which runs it only after the route has closed.
  // With `noAutoClose` the action stays on the button as it is. The index serves as key because
  // labels may repeat.
  const buttonColumn = hasButtons && (
    <View style={styles.buttons}>
      {buttons.map((button, index) => (
        <CardButton
          key={index}
          isLandscape={isLandscape}
          button={{ ...button, onPress: button.noAutoClose ? button.onPress : () => close(button.onPress) }}
        />
      ))}
    </View>
  );

  // Later siblings lie on top: first the background, then the layer that catches touches, then the
  // card. That layer is a sibling of the card and not its parent, so a touch on the card does not
  // reach it and close the pop-up. It is hidden from screen readers, which have the cross or the
  // buttons instead.
  return (
    <View style={styles.screen}>
      <Animated.View
        entering={popUpAnimations.backgroundEntering}
        exiting={popUpAnimations.backgroundExiting}
        style={StyleSheet.absoluteFill}
      >
        <ModalBackground androidFillTranslucent />
      </Animated.View>
      <SlidingCard
        style={[
          StyleSheet.absoluteFill,
          styles.cardLayer,
          isLandscape && styles.cardLayerLandscape,
          { bottom },
        ]}
      >
        <Pressable
          accessible={false}
          testID="besideCard"
          disabled={noDismiss}
          onPress={() => close()}
          style={[StyleSheet.absoluteFill, styles.besideCard]}
        />
        <View
          style={[
            styles.card,
            isLandscape && styles.cardLandscape,
            isLandscape && !hasButtons && styles.cardLandscapeNarrow,
          ]}
        >
          <CardLight radius={CARD_RADIUS - 1} />
          {image && <PopUpPicture image={image} isLandscape={isLandscape} />}
          {isLandscape ? (
            <View style={[styles.contentLandscape, { paddingLeft: overhang + rel(24) }]}>
              <View style={styles.textsLandscape}>
                <ScrollView style={styles.scrollLandscape} contentContainerStyle={styles.headings}>
                  {titles}
                  {body}
                </ScrollView>
              </View>
              {hasButtons && (
                <>
                  <View style={styles.divider} />
                  <View style={[styles.buttonsLandscape, hasCheckmark && styles.buttonsWithCheckmark]}>
                    {buttonColumn}
                  </View>
                </>
              )}
            </View>
          ) : (
            <View style={[styles.content, { paddingTop: overhang + rel(40) }]}>
              {hasTitles && <View style={styles.headings}>{titles}</View>}
              {hasMore && (
                <View style={styles.rest}>
                  {body}
                  {buttonColumn}
                </View>
              )}
            </View>
          )}
          {!noDismiss && (
            <CloseButtonTransparent onPress={() => close()} containerStyle={styles.closeButton} />
          )}
        </View>
      </SlidingCard>
    </View>
  );
};

/**
 * Must come before `styles`, which reads it while the module loads. The light on the card gets a
 * radius smaller by 1, because it lies inside the card's border.
 */
const CARD_RADIUS = rel(32);

/**
 * The 16 and 48 in `scrollLandscape` repeat the margin of `card` and the vertical padding of
 * `contentLandscape`, so they have to change together. Taller texts scroll, while the buttons
 * beside them stay in place.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  cardLayer: { flexDirection: "row", justifyContent: "center", alignItems: "flex-end" },
  cardLayerLandscape: { alignItems: "center" },
  // A browser would show the pointer of a button all over the screen.
  besideCard: { cursor: "auto" },
  card: {
    flex: 1,
    margin: rel(16),
    borderRadius: CARD_RADIUS,
    borderWidth: 1,
    borderColor: palette.edge,
    backgroundColor: palette.nightfall,
    ...cardHalo,
  },
  cardLandscape: { marginLeft: rel(120), marginRight: rel(80) },
  cardLandscapeNarrow: { maxWidth: rel(383) },
  closeButton: { position: "absolute", top: rel(14), right: rel(14) },
  content: { gap: rel(16), paddingHorizontal: rel(24), paddingBottom: rel(24) },
  headings: { gap: rel(8) },
  rest: { gap: rel(24) },
  buttons: { gap: rel(12) },
  contentLandscape: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(16),
    paddingVertical: rel(48),
    paddingRight: rel(24),
  },
  textsLandscape: { flex: 6 },
  // The height of the window in landscape, minus the card's margins and paddings.
  scrollLandscape: { maxHeight: wp(100) - rel(2 * (16 + 48)) },
  // Landscape buttons are narrow: without a check mark, the label may use the space on its right.
  narrowLabel: { marginRight: 0 },
  divider: { alignSelf: "stretch", width: 1, backgroundColor: palette.edge },
  buttonsLandscape: { flex: 4 },
  buttonsWithCheckmark: { flex: 6 },
});
