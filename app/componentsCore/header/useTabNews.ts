import { useNavigation } from "@react-navigation/native";
import { useEffect } from "react";

/** Adds the number on a tab's icon to the tab's label, since screen readers read only that. */
export const useTabNews = (label: string, kind: string, count: number) => {
  const navigation = useNavigation();
  useEffect(() => {
    if (count === 0) return;
    navigation.setOptions({ tabBarAccessibilityLabel: `${label}, ${kind}: ${count}` });
    return () => navigation.setOptions({ tabBarAccessibilityLabel: label });
  }, [count, kind, label, navigation]);
};
