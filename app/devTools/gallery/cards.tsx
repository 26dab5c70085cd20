/*
 * Supplies gallery entries that show each sample pop-up twice, on an upright phone and on one that
 * lies on its side, plus one entry for the blurred background. Phone picks one of two jotai
 * stores, and the orientation lock in that store is how the content learns which way the phone is
 * held. The real device never has to turn.
 */
import { createStore, Provider } from "jotai";
import type { ReactNode } from "react";
import { Dimensions, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationLockAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { CoreBlurredBackground } from "@/componentsCore/popUp/CoreBlurredBackground";
import { CorePopUp, type CorePopUpProps } from "@/componentsCore/popUp/CorePopUp";
import type { GalleryEntry } from "../galleryEntry";

const lying = createStore();
lying.set(orientationLockAtom, "LANDSCAPE-LEFT");
/**
 * Nothing is set here, so the lock keeps the initial value of its atom.
 */
const standing = createStore();

/**
 * Fits a screen 667 wide into the window less 16 on each side. A window of 375 gives 343 / 667,
 * about 0.51. It is computed once at load and does not follow a later change of the window.
 */
const scale = (Dimensions.get("window").width - 32) / 667;

/** A phone that lies on its side is drawn smaller, to fit between the others. */
const Phone = ({ landscape = false, children }: { landscape?: boolean; children: ReactNode }) => (
  <Provider store={landscape ? lying : standing}>
    <View style={landscape ? styles.lyingPlace : styles.standing}>
      {landscape ? <View style={styles.lying}>{children}</View> : children}
    </View>
  </Provider>
);

/**
 * A transform changes only the drawing, not the layout, so lyingPlace reserves the scaled height,
 * about 193 for a scale of 0.51, and clips the rest. Without the top left origin the phone would
 * shrink towards its centre and leave its place.
 */
const styles = StyleSheet.create({
  standing: { height: 520, marginHorizontal: -16, overflow: "hidden", backgroundColor: palette.indigo },
  lyingPlace: { height: 375 * scale, overflow: "hidden", backgroundColor: palette.indigo },
  lying: { width: 667, height: 375, transform: [{ scale }], transformOrigin: "top left" },
});

const nothing = () => undefined;

/**
 * The key becomes part of the entry's name, so it should read well after "CorePopUp with".
 */
const cards: Record<string, CorePopUpProps> = {
  "an image and two buttons": {
    image: nativeAssets.artPopupImagesWarning,
    heading: "Leave the room?",
    subheading: "Your friends stay and can go on without you.",
    buttons: [
      { type: "primary", variant: "danger", label: "Leave", icon: "leave", onPress: nothing },
      { type: "helper", variant: "default", label: "Stay" },
    ],
  },
  "no image": {
    heading: "A heading that takes more than one line on every phone",
    helperText: "You can change this in the settings at any time.",
    buttons: [{ type: "primary", variant: "cta", label: "Got it" }],
  },
  "a game": {
    image: { gamePreviewUrl: nativeAssets.fixtureGameScreenshot.uri },
    heading: "Ludo",
    subheading: "Mia wants to play",
    children: (
      <PlioText type="small" color="turquoise" align="center">
        Two others are waiting
      </PlioText>
    ),
    buttons: [{ type: "primary", variant: "live", label: "Join", icon: "game" }],
  },
  "an avatar, without buttons": {
    image: { avatar: null, onlineStatus: "LOBBY" },
    heading: "Mia",
    subheading: "Friends since last summer",
  },
};

/**
 * Each card yields two entries in a row, upright first, so four cards make eight.
 */
export const gallery: GalleryEntry[] = [
  ...Object.entries(cards).flatMap(([name, props]) => [
    {
      name: `CorePopUp with ${name}`,
      render: () => (
        <Phone>
          <CorePopUp {...props} />
        </Phone>
      ),
    },
    {
      name: `CorePopUp with ${name}, landscape`,
      render: () => (
        <Phone landscape>
          <CorePopUp {...props} />
        </Phone>
      ),
    },
  ]),
  {
    name: "CoreBlurredBackground",
    // The background comes after the text because later siblings are painted over earlier ones;
    // the other way round there would be nothing behind it to blur.
    render: () => (
      <View style={{ height: 100 }}>
        <PlioText type="heading" color="turquoise">
          Something below the header
        </PlioText>
        <CoreBlurredBackground
          androidColor="plum90"
          iosBlurType="dark"
          iosOverlayColor="rgba(77,14,182,0.4)"
        />
      </View>
    ),
  },
];
