/*
 * Shows the date picker in the catalogue as a controlled component, with the active dayjs locale
 * and the chosen moment printed above it. Turning the picker calls `setValue`, which redraws the
 * printed date and hands the new value back to the picker.
 */
import dayjs from "dayjs";
import { useState, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { skipTr } from "@/translation/tr";
import { CoreDatePicker } from "../datePicker/CoreDatePicker";

export default {
  title: "CoreDatePicker",
  decorators: [(story: () => ReactNode) => <View style={styles.screen}>{story()}</View>],
};

const DemoPicker = () => {
  // `Date.now` is passed uncalled, so React runs it once for the first render and not again on
  // later ones. The state is a timestamp in milliseconds.
  const [value, setValue] = useState(Date.now);
  return (
    <View style={styles.centered}>
      <PlioText type="body" color="white">
        {skipTr(`Locale: ${dayjs.locale()}`)}
      </PlioText>
      <PlioText type="body" color="white" align="center" customStyle={styles.date}>
        {skipTr(new Date(value).toString())}
      </PlioText>
      <View style={styles.picker}>
        <CoreDatePicker value={value} onChange={setValue} />
      </View>
    </View>
  );
};

export const Demo = { name: "demo", render: () => <DemoPicker /> };

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: palette.nightfall },
  centered: { width: "100%", alignItems: "center" },
  date: { marginHorizontal: rel(16) },
  // The wheels have no width of their own.
  picker: { width: "100%" },
});
