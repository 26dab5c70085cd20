import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import type { ViewToken } from "react-native";
import { markQuestAsSeen } from "./seenQuests";
import type { QuestRecord } from "./useQuestsQuery";

/** How long, in milliseconds, three quarters of a card must have been on screen to count as seen. */
export const minimumViewTime = 1000;

const viewabilityConfig = { itemVisiblePercentThreshold: 75, minimumViewTime };

/** For a list of quests: marks those that the user looks at. Its props go on the list. */
export const useViewedQuests = <Item>(toQuest: (item: Item) => QuestRecord | undefined) => {
  const [viewed, setViewed] = useState<Item[]>([]);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) void markQuestAsSeen(viewed.flatMap((item) => toQuest(item) ?? []));
  }, [isFocused, toQuest, viewed]);

  // A list takes only the first ones that it gets.
  const [listProps] = useState(() => ({
    viewabilityConfig,
    onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<Item>[] }) =>
      setViewed(viewableItems.map(({ item }) => item)),
  }));
  return listProps;
};
