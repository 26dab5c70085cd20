/** What `scrolling.ts` measures: a list of people with a card above it, or the same of plain views. */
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

const { items } = require("../assets/avatars/catalogue.json") as {
  items: { id: number; category: string }[];
};
const wardrobe = Object.values(Object.groupBy(items, ({ category }) => category)) as { id: number }[][];
const statuses = ["LOBBY", "ROOM", "AWAY", "OFFLINE"];

/** No two of them look alike. */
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

const isPlain = new URLSearchParams(window.location.search).get("rows") === "plain";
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

/** When the page has drawn since the last call. */
const takeDrawingTimes = () => {
  const times = drawnAt;
  drawnAt = [];
  return times;
};
Object.assign(window, { takeDrawingTimes });

/** The backend draws each picture when it is asked for; that is no part of what is measured. */
const loadPictures = () =>
  Promise.all(
    people.map(
      ({ avatar }) =>
        new Promise((resolve) => {
          const picture = new Image();
          picture.onload = picture.onerror = resolve;
          picture.src = avatarUrl(avatar);
        }),
    ),
  );

void (isPlain ? Promise.resolve() : loadPictures()).then(() => showComponents(<List />));
