/*
 * Thanks the user for the report and offers to close the feedback or to add a comment. The
 * Continue button and the device's back button share `close`, so both log and leave in the same
 * way.
 */
import { useFocusEffect } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { PlioPadder } from "@/components/firstGeneration/views/PlioPadder";
import { PlioText } from "@/components/PlioText";
import { theme } from "@/components/tokens/theme";
import { onHardwareBack } from "@/platform/hardwareBack";
import { staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";
import { closeFeedback } from "./closeFeedback";
import { logReporting } from "./logReporting";
import type { ReportScreens } from "./reportStack";

export const SubmittedScreen = ({
  navigation,
  route: { params },
}: StackScreenProps<ReportScreens, "SUBMITTED">) => {
  // Kept stable by `useCallback`, since the focus effect depends on it and would otherwise start
  // again on every render.
  const close = useCallback(() => {
    logReporting("SUBMITTED_SCREEN_CLOSE_REPORTING");
    closeFeedback(params.popToTopAfterReportOrRemove, navigation);
  }, [navigation, params]);

  useFocusEffect(
    useCallback(() => {
      // Runs on every focus, so returning from the comment screen logs it again.
      logReporting("SUBMITTED_SCREEN_FOCUSED", params);
      // The report is sent, so the back button must not lead to its reasons again.
      return onHardwareBack(() => {
        close();
        // Marks the press as handled, so that the usual step back does not follow. The effect
        // returns what `onHardwareBack` gives, which ends the listening when the screen loses
        // focus; the comment screen then keeps its normal back button.
        return true;
      });
    }, [close, params]),
  );

  return (
    <View style={styles.screen}>
      <PlioText type="headingBold" align="center">
        {staticTr(t("Thanks, your report was submitted!"))}
      </PlioText>
      <PlioPadder height={5.6} />
      <PlioButton type="CTA" title={staticTr(t("Continue"))} onPress={close} />
      <PlioPadder />
      <PlioButton
        type="helper"
        title={staticTr(t("Add comment"))}
        onPress={() => navigation.navigate("ADD_COMMENT", params)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: "center",
    padding: wp(6),
    backgroundColor: theme.colors.viewPrimaryBackground,
  },
});
