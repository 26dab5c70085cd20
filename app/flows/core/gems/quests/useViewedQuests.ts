import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import type { ViewToken } from "react-native";
import { markQuestAsSeen } from "./seenQuests";
import type { QuestRecord } from "./useQuestsQuery";

/** A quest counts as seen when three quarters of its card were on the screen for this many milliseconds. */
export const minimumViewTime = 1000;

const viewabilityConfig = { itemVisiblePercentThreshold: 75, minimumViewTime };

/** Returns props for a list of quests, which mark those that the user has seen. */
export const useViewedQuests = <Item>(toQuest: (item: Item) => QuestRecord | undefined) => {
  const [viewed, setViewed] = useState<Item[]>([]);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) void markQuestAsSeen(viewed.flatMap((item) => toQuest(item) ?? []));
  }, [isFocused, toQuest, viewed]);

  // A list does not allow these props to change.
  const [listProps] = useState(() => ({
    viewabilityConfig,
    onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<Item>[] }) =>
      setViewed(viewableItems.map(({ item }) => item)),
  }));
  return listProps;
};
