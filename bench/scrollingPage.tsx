/** The page that `scrolling.ts` measures. `?rows=` chooses its list: plain, people, friends, messages or games. */
import { memo, useCallback, useState } from "react";
import { FlatList, Pressable, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { avatarUrl } from "@/components/avatar/avatarAddresses";
import { palette } from "@/components/tokens/palette";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { popUpAnimations } from "@/componentsCore/popUp/popUpAnimations";
import { CORE_USER_LIST_ROW_HEIGHT, CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { showComponents } from "@/devTools/showComponents";
import type { GameRecord } from "@/flows/core/games/gameRecord";
import { GamesGrid } from "@/flows/core/games/screens/gamesList/GamesGrid";
import { seedGames } from "../backend/state/games";
import { makeConversation } from "./conversation";
import { makeFriendsList } from "./friendsList";

const { items } = require("../assets/avatars/catalogue.json") as {
  items: { id: number; category: string }[];
};
const categories = new Set(items.map(({ category }) => category));
const wardrobe = [...categories].map((category) => items.filter((item) => item.category === category));
const statuses = ["LOBBY", "ROOM", "AWAY", "OFFLINE"];

/** Each has a different avatar. */
const people = Array.from({ length: 1000 }, (_, index) => ({
  avatar: wardrobe.map((choice, category) => choice[(index * (category + 1)) % choice.length]!.id),
  name: `Player ${index + 1}`,
  onlineStatus: statuses[index % statuses.length],
}));

type RowProps = { index: number; onPress: () => void };

const PlainRow = ({ onPress }: RowProps) => <Pressable onPress={onPress} style={styles.plainRow} />;

const PersonRow = memo(function PersonRow({ index, onPress }: RowProps) {
  const { name, ...avatar } = people[index]!;
  return (
    <CoreUserListRow
      name={name}
      avatar={avatar}
      subtitle="Played Ludo with you yesterday"
      rightContent={<CoreButtonBadge variant="cta" icon="game" label="Play" />}
      onPress={onPress}
    />
  );
});

const PlainCard = () => (
  <Animated.View testID="plainCard" entering={popUpAnimations.entering} style={styles.plainCard} />
);

const Card = () => (
  <CorePopUp
    image={{ avatar: people[0]!.avatar, onlineStatus: "LOBBY" }}
    heading="Player 1"
    subheading="wants to play"
    buttons={[
      { type: "primary", variant: "live", label: "Join", icon: "game" },
      { type: "helper", variant: "default", label: "Not now" },
    ]}
  />
);

const rows = new URLSearchParams(window.location.search).get("rows");
const isPlain = rows === "plain";
const [Row, OpenedCard] = isPlain ? [PlainRow, PlainCard] : [PersonRow, Card];

const getItemLayout = (_: unknown, index: number) => ({
  length: CORE_USER_LIST_ROW_HEIGHT,
  offset: index * CORE_USER_LIST_ROW_HEIGHT,
  index,
});

const List = () => {
  const [isCardOpen, setIsCardOpen] = useState(false);
  const openCard = useCallback(() => setIsCardOpen(true), []);
  return (
    <View nativeID="ready" style={styles.screen}>
      <FlatList
        data={people}
        getItemLayout={getItemLayout}
        renderItem={({ index }) => <Row index={index} onPress={openCard} />}
      />
      {isCardOpen && (
        <View style={StyleSheet.absoluteFill}>
          <OpenedCard />
        </View>
      )}
    </View>
  );
};

/** As many games as a large catalogue has, each with its own picture. */
const games = Array.from({ length: 300 }, (_, index) => {
  const { folder, ...game } = seedGames[index % seedGames.length]!;
  const media = window.location.origin.replace("//a.", "//media.");
  return {
    ...game,
    gameId: index + 1,
    title: `${game.title} ${index + 1}`,
    plays: 7 * index,
    previewImgUrl: `${media}/games/${folder}/preview.jpg?${index}`,
  } as unknown as GameRecord & { previewImgUrl: string };
});

const Games = () => (
  <View nativeID="ready" style={styles.screen}>
    <GamesGrid games={games} />
  </View>
);

const shownPeople = rows === "messages" ? people.slice(0, 8) : people;

const makeScreen = () => {
  if (rows === "friends") return makeFriendsList(people.slice(0, 500));
  if (rows === "messages") return makeConversation(shownPeople.map(({ avatar }) => avatar));
};
const Screen = makeScreen();

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  plainRow: {
    height: CORE_USER_LIST_ROW_HEIGHT,
    borderBottomWidth: 1,
    borderBottomColor: palette.edge,
  },
  plainCard: { position: "absolute", bottom: 0, width: "100%", height: 300, backgroundColor: palette.edge },
});

let drawnAt: number[] = [];
const note = (time: number) => {
  drawnAt.push(time);
  requestAnimationFrame(note);
};
requestAnimationFrame(note);

/** Returns the times at which the page has drawn since the last call. */
const takeDrawingTimes = () => {
  const times = drawnAt;
  drawnAt = [];
  return times;
};
Object.assign(window, { takeDrawingTimes });

/** Loads the pictures before the measurement, because the backend draws each one at the first request. */
const loadPictures = (addresses: string[]) =>
  Promise.all(
    addresses.map(
      (address) =>
        new Promise((resolve) => {
          const picture = new Image();
          picture.onload = picture.onerror = resolve;
          picture.src = address;
        }),
    ),
  );

if (rows === "games")
  void loadPictures(games.map((game) => game.previewImgUrl)).then(() => showComponents(<Games />));
else if (isPlain) showComponents(<List />);
else
  void loadPictures(shownPeople.map(({ avatar }) => avatarUrl(avatar))).then(() =>
    showComponents(
      Screen ? (
        <View nativeID="ready" style={styles.screen}>
          <Screen />
        </View>
      ) : (
        <List />
      ),
    ),
  );
