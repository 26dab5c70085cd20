/*
 * Supplies gallery entries for a searchable option list inside a small navigator and for a list
 * that can be pulled to refresh. Both samples keep local state, so choosing a language or
 * refreshing has a visible effect.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { useState } from "react";
import { FlatList, View } from "react-native";
import { CoreSearchableOptionListScreen } from "@/componentsCore/header/CoreSearchableOptionListScreen";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import type { GalleryEntry } from "../galleryEntry";

const languages = [
  "English",
  "Dansk",
  "Deutsch",
  "Español",
  "Français",
  "Italiano",
  "Norsk",
  "Português",
  "Suomi",
];
/**
 * The label is also the key, so labels must be unique, and a selected key such as "Dansk" is
 * simply the label.
 */
const toItems = (labels: string[]) => labels.map((label) => ({ key: label, label }));
/**
 * The cut at three puts English, Dansk and Deutsch on top and the other six below, with none in
 * both.
 */
const sections = [
  { key: "top", label: "Top Languages", data: toItems(languages.slice(0, 3)) },
  { key: "all", label: "All Languages", data: toItems(languages.slice(3)) },
];

/**
 * Created once at module level; a navigator made during a render would be a new component each
 * time and lose its state.
 */
const Stack = createStackNavigator();

const OptionList = () => {
  const [selected, setSelected] = useState("Dansk");
  return (
    <CoreSearchableOptionListScreen
      selectedItemKey={selected}
      sections={sections}
      onSelectItem={({ key }) => setSelected(key)}
    />
  );
};

/**
 * The refreshing flag comes from outside and stays fixed, so a pull only raises the count. The
 * subtitle in every row shows that the callback ran.
 */
const RefreshedList = ({ refreshing }: { refreshing: boolean }) => {
  const [count, setCount] = useState(0);
  return (
    <View style={{ height: 300 }}>
      <FlatList
        data={languages}
        renderItem={({ item }) => <CoreUserListRow name={item} subtitle={`Refreshed ${count} times`} />}
        refreshControl={<RefreshControl {...refreshControlProps(() => setCount(count + 1), refreshing, 0)} />}
      />
    </View>
  );
};

export const gallery: GalleryEntry[] = [
  {
    name: "CoreSearchableOptionListScreen",
    // The navigator fills its parent, so the box needs a height of its own.
    render: () => (
      <View style={{ height: 700, marginHorizontal: -16 }}>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerTransparent: true }}>
            <Stack.Screen name="Languages" component={OptionList} />
          </Stack.Navigator>
        </NavigationContainer>
      </View>
    ),
  },
  { name: "RefreshControl, at rest", render: () => <RefreshedList refreshing={false} /> },
  { name: "RefreshControl, refreshing", render: () => <RefreshedList refreshing /> },
];
