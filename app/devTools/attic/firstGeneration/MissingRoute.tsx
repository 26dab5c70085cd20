/*
 * Tells the user that something broke and suggests a restart, while logging where the app was.
 * Both routes are read from the central state for the log entry alone; the text doesn't depend on
 * them.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { logAnything } from "@/logging/logAnything";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { appRouteSelector } from "@/routes/routeSelectors";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { loginRouteSelector } from "../olderLogin/olderLoginRoute";

export const MissingRoute = () => {
  const appRoute = useTypedSelector(appRouteSelector);
  const loginRoute = useTypedSelector(loginRouteSelector);
  // Logs once on mounting and again when either route changes, but not on other renders. It is an
  // effect because rendering may be repeated and should have no side effects.
  useEffect(() => {
    logAnything("UNEXPECTED_EVENT", {
      action: "MISSING_ROUTE",
      msg: "Landed in MissingRoute",
      info: { appRoute, loginRoute },
    });
  }, [appRoute, loginRoute]);

  return (
    <PlioLoadingView>
      <View style={styles.column}>
        <PlioText type="heading" align="center">
          {staticTr(t("Oops, something broke!"))}
        </PlioText>
        <PlioText type="body" align="center">
          {staticTr(t("Restarting the app might fix the problem!"))}
        </PlioText>
      </View>
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({ column: { flex: 1, alignItems: "center", justifyContent: "center" } });
