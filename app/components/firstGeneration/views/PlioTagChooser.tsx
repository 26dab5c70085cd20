/*
 * Lists the tags as buttons in the order of `allTags` and marks those whose id is in `chosenTags`.
 * It keeps no choice of its own: the buttons get `toggleTag` as their press handler, and the marks
 * change when the owner passes another set.
 */
import { StyleSheet, View } from "react-native";
import { dynamicTr } from "@/translation/tr";
import type { OrderedMap } from "@/utils/OrderedMap";
import type { OrderedSet } from "@/utils/OrderedSet";
import { PlioButton } from "../buttons/PlioButton";

type PlioTagChooserProps = {
  allTags: OrderedMap<number, { id: number; title: string }>;
  chosenTags: OrderedSet<number>;
  toggleTag: (id: number) => void;
};

export const PlioTagChooser = ({ allTags, chosenTags, toggleTag }: PlioTagChooserProps) => (
  <View style={styles.column}>
    {allTags.values().map(({ id, title }) => (
      <PlioButton
        key={id}
        type="tag"
        id={id}
        title={dynamicTr(title)}
        colorType="secondary"
        chosen={chosenTags.has(id)}
        onPress={toggleTag}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ column: { width: "100%", justifyContent: "flex-start" } });
