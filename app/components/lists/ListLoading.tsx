import { View } from "react-native";
import { CoreIcon } from "../icons/CoreIcon";
import { rel } from "../tokens/sizes";

/** Stands below a list's header until it is known what the list holds. */
export const ListLoading = ({ top }: { top: number }) => (
  <View style={{ alignItems: "center", paddingTop: top }}>
    <CoreIcon icon="loading" size={rel(36)} color="lilac" />
  </View>
);
