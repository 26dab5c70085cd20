/*
 * Lists sheets, tooltips, pickers, switches and screen frames, each in a fixed state, for the
 * gallery page to draw one after another. Most handlers do nothing, so the pictures depend on the
 * props given here; the date picker and the first switch feed changes back into state of their
 * own. The page gives an entry a width but no height, so screens and sheets are put in boxes of a
 * fixed height.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { PlioImage } from "@/components/firstGeneration/views/PlioImage";
import { PlioLlamaView } from "@/components/firstGeneration/views/PlioLlamaView";
import { PlioLlamaViewLegacy } from "@/components/firstGeneration/views/PlioLlamaViewLegacy";
import { PlioSwitch } from "@/components/firstGeneration/views/PlioSwitch";
import { PlioTagChooser } from "@/components/firstGeneration/views/PlioTagChooser";
import { BaseScreen } from "@/componentsCore/BaseScreen";
import { FooterWithLinks } from "@/components/frames/FooterWithLinks";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CoreDatePicker } from "@/componentsCore/datePicker/CoreDatePicker";
import { CoreActionSheet, type ActionGroup } from "@/componentsCore/sheets/CoreActionSheet";
import { CoreTooltip, tooltipWidth } from "@/componentsCore/sheets/CoreTooltip";
import { ModalView } from "@/componentsCore/sheets/ModalView";
import { PickerScreenHeader } from "@/componentsCore/sheets/PickerScreenHeader";
import { initialState } from "@/store/initialState";
import { OrderedSet } from "@/utils/OrderedSet";
import type { GalleryEntry } from "../galleryEntry";

/**
 * One shared handler for props that want a function where a call should leave the picture as it
 * is.
 */
const nothing = () => undefined;

/**
 * Covers three kinds of row: a plain one with an icon, a checked one with `noAutoClose`, and one
 * that leads to a nested group, which is empty here.
 */
const actions: ActionGroup = {
  header: "Comment",
  actions: [
    { label: "Reply", icon: "reply", onPress: nothing },
    { label: "Show the original text", checkmark: true, noAutoClose: true, onPress: nothing },
    { label: "Report …", icon: "flag", nested: { header: "Report", actions: [] } },
  ],
};

/**
 * The page calls `render` in a promise callback, outside any React component, where `useState`
 * would throw. State therefore needs a component that `render` merely returns.
 */
const DatePicker = () => {
  // Months count from zero, so this is 29 February 2008, a leap day, at local midnight. The number
  // of milliseconds depends on the time zone of the machine.
  const [value, setValue] = useState(new Date(2008, 1, 29).getTime());
  return <CoreDatePicker value={value} onChange={setValue} />;
};

/**
 * The first switch feeds a change back into its value. The other three get constants: off, on with
 * another image in the circle, and on but disabled.
 */
const Switches = () => {
  const [isOn, setIsOn] = useState(true);
  return (
    <View style={styles.row}>
      <PlioSwitch value={isOn} onChange={setIsOn} />
      <PlioSwitch value={false} onChange={nothing} />
      <PlioSwitch value circleImage={nativeAssets.iconCheckDark} onChange={nothing} />
      <PlioSwitch value disabled onChange={nothing} />
    </View>
  );
};

/**
 * The margin of -16 cancels the padding of 16 that the page gives an entry, so a `phone` box spans
 * the whole window width. Content higher than 400 is cut off instead of running into the next
 * entry.
 */
const styles = StyleSheet.create({
  phone: { height: 400, marginHorizontal: -16, overflow: "hidden" },
  row: { flexDirection: "row", gap: 16 },
  white: { padding: 16, backgroundColor: palette.white },
});

/**
 * The page uses `name` as the React key, so no two entries of this list may share one.
 */
export const gallery: GalleryEntry[] = [
  {
    name: "CoreActionSheet in a ModalView",
    render: () => (
      <View style={styles.phone}>
        <ModalView>
          <CoreActionSheet actions={actions} setHeaderOptions={nothing} onClose={nothing}>
            <PlioText color="white">What a game!</PlioText>
          </CoreActionSheet>
        </ModalView>
      </View>
    ),
  },
  {
    name: "CoreTooltip",
    // Three cases: no tip side, a tip halfway along the top, and one at a fixed position on the
    // bottom.
    render: () => (
      <View style={{ gap: 16 }}>
        <CoreTooltip text="No nib" />
        <CoreTooltip text="Invite your friends to this room" tipSide="top" tipPosition={tooltipWidth / 2} />
        <CoreTooltip text="Say hello" tipSide="bottom" tipPosition={60} />
      </View>
    ),
  },
  {
    name: "PickerScreenHeader",
    render: () => (
      <View style={{ height: 100, marginHorizontal: -16 }}>
        <PickerScreenHeader
          title="Choose an emoji for everybody"
          onSave={nothing}
          onCancel={nothing}
          saveDisabled
        />
      </View>
    ),
  },
  { name: "CoreDatePicker", render: () => <DatePicker /> },
  {
    name: "BaseScreen, FooterWithLinks",
    // The empty flexible view takes the height left over between heading and footer.
    render: () => (
      <View style={styles.phone}>
        <BaseScreen bottomInsetStyle={{ backgroundColor: palette.black }}>
          <PlioText type="heading" color="white" align="center">
            Welcome
          </PlioText>
          <View style={{ flex: 1 }} />
          <FooterWithLinks />
        </BaseScreen>
      </View>
    ),
  },
  {
    name: "BaseScreen with an image, loading",
    render: () => (
      <View style={styles.phone}>
        <BaseScreen backgroundType="image" showLoading />
      </View>
    ),
  },
  { name: "PlioSwitch", render: () => <Switches /> },
  {
    name: "PlioLlamaView",
    render: () => (
      <View style={styles.phone}>
        <PlioLlamaView>
          <PlioText align="center">Content</PlioText>
        </PlioLlamaView>
      </View>
    ),
  },
  {
    name: "PlioLlamaViewLegacy",
    render: () => (
      <View style={styles.phone}>
        <PlioLlamaViewLegacy isFullScreen={false} blurredImage loading />
      </View>
    ),
  },
  {
    name: "PlioTagChooser, PlioImage",
    // Tag 2 starts as the chosen one, and as `toggleTag` does nothing, `chosenTags` stays that
    // way.
    render: () => (
      <View style={styles.white}>
        <PlioTagChooser
          allTags={initialState.entities.reportReasons}
          chosenTags={OrderedSet([2])}
          toggleTag={nothing}
        />
        <PlioImage uri={nativeAssets.artCake.uri} width={80} height={80} />
      </View>
    ),
  },
];
