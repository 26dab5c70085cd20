/*
 * Draws one group of interests as pills that wrap over several lines, outlined where an interest
 * is not chosen. It is memoised, so it renders again only when one of its props is another object.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { ProfileInterestListItem } from "../../interests/ProfileInterestListItem";
import type { InterestGroup } from "./chooserItems";

type GroupOfInterestsProps = {
  group: InterestGroup;
  chosen: ReadonlySet<number>;
  /**
   * A ref, read at the time of the press, so the function may change without a new render of the
   * group.
   */
  toggle: { readonly current: (interestId: number) => void };
};

export const GroupOfInterests = memo(function GroupOfInterests({
  group,
  chosen,
  toggle,
}: GroupOfInterestsProps) {
  return (
    <View style={styles.group}>
      {group.map(({ id, finalText, category }) => (
        <ProfileInterestListItem
          key={id}
          text={finalText}
          category={category}
          outline={!chosen.has(id)}
          onPress={() => toggle.current(id)}
        />
      ))}
    </View>
  );
});

/**
 * The bottom padding equals the gap, so the space between two groups looks like the one between
 * two lines.
 */
const styles = StyleSheet.create({
  group: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: rel(8),
    paddingHorizontal: rel(16),
    paddingBottom: rel(8),
  },
});
