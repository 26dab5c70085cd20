/*
 * Shows the pop-up in the component catalogue with different parts left out: image, subheading,
 * content. `Card` supplies the heading and an idle close handler, and the shared button objects
 * are combined per story. What a story leaves out is therefore exactly what it demonstrates.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { skipTr } from "@/translation/tr";
import { CorePopUp, type CorePopUpProps, type PopUpButton } from "./popUp/CorePopUp";
import { doNothing } from "./StoryColumn";

export default {
  title: "CorePopUp",
  decorators: [(story: () => ReactNode) => <View style={styles.screen}>{story()}</View>],
};

const subheading = skipTr("Subheading Goes in this Space");

/**
 * The buttons are plain data: the pop-up receives descriptions and draws the buttons itself. The
 * order of the array differs from story to story.
 */
const helper: PopUpButton = { type: "helper", variant: "default", label: skipTr("Helper Button") };
const primary: PopUpButton = { type: "primary", variant: "cta", label: skipTr("Primary Button") };
const plain: PopUpButton = { type: "primary", variant: "default", label: skipTr("Default Button") };
const disabled: PopUpButton = {
  type: "primary",
  variant: "danger",
  label: skipTr("Disabled Danger Button"),
  disabled: true,
};

/**
 * Defaults come before the spread, so a story may still pass its own heading or `onClose`.
 */
const Card = (props: CorePopUpProps) => (
  <CorePopUp heading={skipTr("Heading Goes Here")} onClose={doNothing} {...props} />
);

const content = <View style={{ height: 100, backgroundColor: "blue" }} />;

/**
 * `image` takes either a person, as here, or a picture asset, as in `Full`. Those two stories are
 * otherwise the same.
 */
const person = {
  avatar: [336, 103, 335, 670, 339, 362, 356, 271, 578, 569, 480, 477, 280],
  onlineStatus: "ROOM",
  joinable: true,
};

export const Avatar = {
  name: "avatar",
  render: () => (
    <Card image={person} subheading={subheading} buttons={[disabled, primary, helper]}>
      {content}
    </Card>
  ),
};

export const Full = {
  name: "full",
  render: () => (
    <Card
      image={nativeAssets.fixtureGameScreenshot}
      subheading={subheading}
      buttons={[disabled, primary, helper]}
    >
      {content}
    </Card>
  ),
};

export const NoContent = {
  name: "no content",
  render: () => <Card subheading={subheading} buttons={[plain, helper]} />,
};

export const NoImage = {
  name: "no image",
  render: () => (
    <Card subheading={subheading} buttons={[primary, helper]}>
      {content}
    </Card>
  ),
};

/**
 * The smallest case: a heading and one button, with no image, subheading or content.
 */
export const NoSubheading = { name: "no subheading", render: () => <Card buttons={[helper]} /> };

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.nightfall } });
