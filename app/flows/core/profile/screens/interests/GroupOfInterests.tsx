import { Fragment, memo } from "react";
import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { ProfileInterestListItem } from "../../interests/ProfileInterestListItem";
import { pillGap, type InterestGroup } from "./pillWall";

type GroupOfInterestsProps = {
  group: InterestGroup;
  chosen: ReadonlySet<number>;
  toggle: { readonly current: (interestId: number) => void };
};

export const GroupOfInterests = memo(function GroupOfInterests({
  group,
  chosen,
  toggle,
}: GroupOfInterestsProps) {
  return (
    <View style={styles.group}>
      {group.map((line, index) => (
        <Fragment key={index}>
          {line.map(({ id, finalText, category }) => (
            <ProfileInterestListItem
              key={id}
              text={finalText}
              category={category}
              outline={!chosen.has(id)}
              onPress={() => toggle.current(id)}
            />
          ))}
          <View style={styles.lineEnd} />
        </Fragment>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  group: {
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: pillGap,
    // Half, because the empty element that ends each line has a gap above and one below.
    rowGap: pillGap / 2,
    paddingHorizontal: rel(16),
    paddingBottom: pillGap / 2,
  },
  lineEnd: { width: "100%" },
});
