/*
 * Supplies gallery entries for the states of a voice room, each drawn upright and turned, without
 * a server or a call. Phone wraps a state in an Apollo client whose cache already holds the
 * current user, and in a jotai store whose engine dependencies are replaced by a silent object.
 * Both are filled when the module loads, before anything renders. There is one store for each
 * orientation, so entries of the same orientation share whatever the rooms write into it.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from "@apollo/client";
import { ApolloProvider } from "@apollo/client/react";
import { createStore, Provider } from "jotai";
import type { ReactNode } from "react";
import { Dimensions, StyleSheet, View } from "react-native";
import { orientationLockAtom } from "@/components/orientation/orientationAtoms";
import { palette } from "@/components/tokens/palette";
import { JoiningOverlay } from "@/flows/core/room/screens/VoiceChat/components/JoiningOverlay";
import { ReconnectingMessage } from "@/flows/core/room/screens/VoiceChat/components/ReconnectingMessage";
import { RoomLanding } from "@/flows/core/room/screens/VoiceChat/components/RoomLanding";
import { RoomWaitingStatus } from "@/flows/core/room/screens/VoiceChat/components/RoomWaitingStatus";
import { CurrentUserDocument } from "@/graphql/documents.generated";
import { RoomHeader } from "@/flows/core/room/screens/VoiceChat/RoomHeader/RoomHeader";
import * as engine from "@/roomEngine/dependencies/dependencyAtoms";
import { roomSocketConnectionStatusAtom } from "@/roomEngine/readModel/room";
import type { RoommateConnectionStatus } from "@/roomEngine/roommate/connectionStatus";
import type { GalleryEntry } from "../galleryEntry";

/** An engine that never leaves the lobby needs a phone all the same. */
const silentPhone = new Proxy({} as never, {
  // Whatever has a `then` is waited for.
  get: (_, name) => (name === "then" ? undefined : () => undefined),
});

const createRoomStore = (isLandscape: boolean) => {
  const store = createStore();
  store.set(engine.webRTCControllerAtom, silentPhone);
  store.set(engine.externalNotificationHandlerAtom, silentPhone);
  store.set(engine.loggingAtom, silentPhone);
  store.set(engine.roomSocketFactoryAtom, silentPhone);
  store.set(engine.callKeepMessagesAtom, silentPhone);
  store.set(engine.callKeepControllerAtom, silentPhone);
  store.set(roomSocketConnectionStatusAtom, "CONNECTED");
  // The upright store leaves the lock at the initial value of its atom.
  if (isLandscape) store.set(orientationLockAtom, "LANDSCAPE-LEFT");
  return store;
};
const stores = { upright: createRoomStore(false), turned: createRoomStore(true) };

const avatars = [
  [110, 114, 117, 123, 198, 260, 275, 303],
  [336, 103],
];

const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.empty() });
// With an empty link the cache is the only source, so a query for a field of the user that is not
// written here finds no answer.
client.writeQuery({
  query: CurrentUserDocument,
  data: {
    currentUser: {
      __typename: "User",
      id: 1,
      userProfileEditable: {
        __typename: "UserProfileEditable",
        userId: 1,
        avatar: avatars[0]!,
        displayName: "Mia",
      },
    },
  },
});

const window = Dimensions.get("window");
/**
 * Fits the long side of the window into its width less 32. A window of 375 by 812 gives 343 / 812,
 * about 0.42, so a turned phone takes up a height of about 158.
 */
const scale = (window.width - 32) / window.height;

/** A turned phone is drawn smaller, to fit between the others. */
const Phone = ({ isTurned = false, children }: { isTurned?: boolean; children: ReactNode }) => (
  <ApolloProvider client={client}>
    <Provider store={stores[isTurned ? "turned" : "upright"]}>
      <View style={isTurned ? styles.turnedPlace : styles.upright}>
        {isTurned ? <View style={styles.turned}>{children}</View> : children}
      </View>
    </Provider>
  </ApolloProvider>
);

const names = ["Theodora", "Yuki", "Bruna", "Noor", "Maximilian", "Liam", "Olaf"];
/**
 * Covers the first four roommates; later ones fall back to CONNECTED in getRoommates.
 */
const statuses: RoommateConnectionStatus[] = ["CONNECTED", "CONNECTED", "RECONNECTING", "CONNECTING"];

/**
 * Ids start at 2 because the user of this phone is 1. The index hands out the special cases: Yuki
 * is muted, Bruna is reconnecting, and Noor is still connecting and has no player id. A count of 0
 * gives an empty list, and more than seven is cut to the seven names.
 */
const getRoommates = (count: number) =>
  names.slice(0, count).map((displayName, index) => ({
    roommateId: index + 2,
    displayName,
    avatar: avatars[index % 2],
    connectionStatus: statuses[index] ?? "CONNECTED",
    playerId: index === 3 ? null : index + 2,
    roommateMuted: index === 1,
  }));

const doNothing = () => undefined;

/**
 * The number of people includes the user, so 8 means seven roommates and a room filled to
 * maxRoommateCount. It also drives the rest: one person has no game running and nobody invited,
 * and only the full room shows the user muted.
 */
const Room = ({ people, isOpen, content }: { people: number; isOpen?: boolean; content?: ReactNode }) => (
  <RoomHeader
    content={content ?? <RoomLanding />}
    isSelfMuted={people === 8}
    isMuteChangeProcessing={false}
    onPressMic={doNothing}
    onPressInvite={doNothing}
    onPressGames={doNothing}
    onPressLeave={doNothing}
    onPressRestart={doNothing}
    onToggleGameMute={doNothing}
    onPressAudio={doNothing}
    onPressRoommate={doNothing}
    isGameMuted={false}
    isLeaveDisabled={false}
    roommates={getRoommates(people - 1)}
    isGameRunning={people > 1}
    appUserPlayerId={1}
    maxRoommateCount={8}
    isInitiallyOpen={isOpen}
    otherUsersInRoomOrInvited={people > 1}
    gameSelected={people > 1}
    disableInvite={false}
  />
);

const waiting = <RoomWaitingStatus title="Four in a Row" minPlayers={2} />;

/**
 * The elements are made once and used for both orientations, but each place mounts its own
 * instance, so local state is not shared between them.
 */
const states: Record<string, ReactNode> = {
  alone: <Room people={1} />,
  "all places taken": <Room people={8} />,
  "two people": <Room people={2} isOpen />,
  "five people": <Room people={5} isOpen />,
  "all places taken, open": <Room people={8} isOpen />,
  "too few players": <Room people={2} content={waiting} />,
  joining: <JoiningOverlay avatar={avatars[0]} />,
  reconnecting: (
    <>
      <Room people={2} />
      <ReconnectingMessage connectionStatus="RECONNECTING" />
    </>
  ),
};

/**
 * All eight upright states come first, then the same eight with ", turned" after their names,
 * which keeps the names distinct.
 */
export const gallery: GalleryEntry[] = [false, true].flatMap((isTurned) =>
  Object.entries(states).map(([name, state]) => ({
    name: isTurned ? `${name}, turned` : name,
    render: () => <Phone isTurned={isTurned}>{state}</Phone>,
  })),
);

/**
 * The transform leaves the layout size alone, so turnedPlace reserves the scaled height and clips.
 * The turned view swaps the window's width and height and shrinks from the top left, which keeps
 * it inside that place.
 */
const styles = StyleSheet.create({
  upright: {
    height: window.height,
    marginHorizontal: -16,
    overflow: "hidden",
    backgroundColor: palette.nightfall,
  },
  turnedPlace: { height: window.width * scale, overflow: "hidden" },
  turned: { width: window.height, height: window.width, transform: [{ scale }], transformOrigin: "top left" },
});
