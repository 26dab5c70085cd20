import { useAtomValue } from "jotai";
import { StyleSheet, View } from "react-native";
import { alertsAtom } from "@/alerts/alertsAtom";
import { dismissAlert } from "@/alerts/createAlert";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { CoreAlert } from "@/componentsCore/alerts/CoreAlert";

/** The messages that come and go above everything else. */
export const AlertStack = () => {
  const alerts = useAtomValue(alertsAtom);
  return (
    <View style={styles.stack}>
      {alerts.map(({ key, payload }) => (
        <CoreAlert
          key={key}
          mode={payload.mode}
          title={payload.title}
          body={payload.body}
          avatar={payload.avatar}
          avatarUrl={payload.avatarUrl}
          onDismiss={() => dismissAlert(key)}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  stack: {
    position: "absolute",
    top: fullScreenTopPadding,
    left: rel(8),
    right: rel(8),
    gap: rel(4),
    pointerEvents: "box-none",
  },
});
