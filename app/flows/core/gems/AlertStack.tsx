/*
 * Draws the last three alerts of the shared list over one another near the top of the screen. An
 * alert's place, counted from the newest, sets its fade, shift and scale, and only the newest
 * takes touches or is exposed to screen readers. The dismiss button hands the alert's key to
 * `dismissAlert`.
 */
import { useAtomValue } from "jotai";
import { StyleSheet, View } from "react-native";
import { alertsAtom } from "@/alerts/alertsAtom";
import { dismissAlert } from "@/alerts/createAlert";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { CoreAlert } from "@/componentsCore/alerts/CoreAlert";

const maxVisibleAlerts = 3;
const maxShift = rel(24);

/** The newest lies in front; each older one looks out below it, smaller and paler. */
const depthStyle = (indexFromTop: number) => {
  // 1 for the newest, then 2/3 and 1/3. The third alert thus gets opacity 0.33, two thirds of
  // `maxShift` and a scale of about 0.93.
  const level = 1 - indexFromTop / maxVisibleAlerts;
  return {
    opacity: level,
    transform: [{ translateY: maxShift * (1 - level) }, { scale: 0.9 + 0.1 * level }],
  };
};

/** The messages that come and go above everything else. */
export const AlertStack = () => {
  const alerts = useAtomValue(alertsAtom).slice(-maxVisibleAlerts);
  return (
    <View style={styles.stack}>
      {alerts.map(({ key, payload }, index) => {
        // The list runs from oldest to newest, so that later children are drawn over earlier ones;
        // the count is turned round here.
        const indexFromTop = alerts.length - 1 - index;
        return (
          <View
            key={key}
            style={[styles.alert, depthStyle(indexFromTop), indexFromTop > 0 && styles.behind]}
            aria-hidden={indexFromTop > 0}
          >
            <CoreAlert
              mode={payload.mode}
              title={payload.title}
              body={payload.body}
              avatar={payload.avatar}
              avatarUrl={payload.avatarUrl}
              onDismiss={() => dismissAlert(key)}
            />
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  stack: {
    position: "absolute",
    top: fullScreenTopPadding,
    left: rel(8),
    right: rel(8),
    pointerEvents: "box-none",
  },
  alert: { position: "absolute", top: 0, left: 0, right: 0, pointerEvents: "box-none" },
  behind: { pointerEvents: "none" },
});
