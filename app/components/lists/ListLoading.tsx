import { View } from "react-native";
import { CoreIcon } from "../icons/CoreIcon";
import { rel } from "../tokens/sizes";

/** Shown below a list's header until the list's content has arrived. */
export const ListLoading = ({ top }: { top: number }) => (
  <View style={{ alignItems: "center", paddingTop: top }}>
    <CoreIcon icon="loading" size={rel(36)} color="lilac" />
  </View>
);
