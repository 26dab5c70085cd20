/*
 * Gallery entries that show the same set of alerts under three conditions: outside a room, in a
 * room, and in landscape. The conditions are atoms set in three separate jotai stores, and `Stack`
 * chooses the store for the alerts inside it. The stores are filled when the module loads, before
 * an entry is rendered.
 */
import { atom, createStore, Provider } from "jotai";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { alertModes } from "@/alerts/alertsAtom";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationLockAtom } from "@/components/orientation/orientationAtoms";
import { CoreAlert } from "@/componentsCore/alerts/CoreAlert";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import type { GalleryEntry } from "../galleryEntry";

// The room engine does not run here; each store says for itself whether there is a room.
const hasRoomAtom = atom(false);
// This changes the shared atom itself, so everything in this JavaScript runtime that reads
// `isInRoomAtom` now gets `hasRoomAtom` of its own store. A store that sets nothing answers false.
isInRoomAtom.read = (get) => get(hasRoomAtom);

const outside = createStore();
const inRoom = createStore();
inRoom.set(hasRoomAtom, true);
const lying = createStore();
// Only the orientation is set here, so this store still counts as outside a room.
lying.set(orientationLockAtom, "LANDSCAPE-LEFT");

/**
 * Atoms read below the Provider come from the given store unless a component names another one, so
 * the same alerts can differ from one stack to the next.
 */
const Stack = ({ store, children }: { store: ReturnType<typeof createStore>; children: ReactNode }) => (
  <Provider store={store}>
    <View style={styles.stack}>{children}</View>
  </Provider>
);

const styles = StyleSheet.create({ stack: { gap: 12 } });

/**
 * The cast is not checked at run time; the JSON must hold a list of number lists under this key,
 * the first of which is used as an avatar below.
 */
const { onboardingAvatars } = require("../../../assets/avatars/catalogue.json") as {
  onboardingAvatars: number[][];
};

const nothing = () => undefined;
/**
 * Long enough to show how an alert treats text that does not fit on one line.
 */
const longBody =
  "Everybody whom you have ever invited has come, and now there are more of them than one line can hold";

/**
 * These elements are made once and used by all three entries. That works because React elements
 * are only descriptions, and each place that mounts them gets its own component state. The loop
 * over `alertModes` shows a newly added mode without a change here; the alerts after it combine
 * titles, pictures, icons and buttons.
 */
const variants = (
  <>
    {alertModes.map((mode) => (
      <CoreAlert key={mode} mode={mode} title="Mia" body="wants to play Ludo" onDismiss={nothing} />
    ))}
    <CoreAlert mode="DEFAULT" body="Saved" />
    <CoreAlert mode="SUCCESS" title="Friend added" avatar={onboardingAvatars[0]} />
    <CoreAlert
      mode="DEFAULT"
      title="Mia"
      body={longBody}
      avatarUrl={nativeAssets.artCake.uri}
      onPress={nothing}
    />
    <CoreAlert mode="ERR" icon="mute" body={longBody} ctaLabel="Enable Mic" onPress={nothing} />
    <CoreAlert
      mode="REWARD"
      icon="gem"
      body="You have won 50 gems"
      ctaLabel="Collect"
      ctaIcon="sparkles"
      onPress={nothing}
      onDismiss={nothing}
    />
  </>
);

/**
 * The entries differ only in their store, so a difference between them comes from the room or the
 * orientation and not from the alerts' properties.
 */
export const gallery: GalleryEntry[] = [
  { name: "CoreAlert", render: () => <Stack store={outside}>{variants}</Stack> },
  { name: "CoreAlert in a room", render: () => <Stack store={inRoom}>{variants}</Stack> },
  { name: "CoreAlert, landscape", render: () => <Stack store={lying}>{variants}</Stack> },
];
