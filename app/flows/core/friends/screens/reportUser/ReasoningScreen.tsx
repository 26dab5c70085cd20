/*
 * Lets the user pick one reason and sends the report. The reasons come from the store and the
 * choice is held in the screen's state. On success the new report's id joins the params, and the
 * thank-you screen takes this one's place.
 */
import { useFocusEffect } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useCallback, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { PlioPadder } from "@/components/firstGeneration/views/PlioPadder";
import { PlioTagChooser } from "@/components/firstGeneration/views/PlioTagChooser";
import { useActionCallbackRef } from "@/utils/useActionCallbackRef";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { OrderedSet } from "@/utils/OrderedSet";
import { wp } from "@/utils/screenPercentages";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { logReporting } from "./logReporting";
import { ReportedUser } from "./ReportedUser";
import type { ReportScreens } from "./reportStack";
import { useReportUserMutation } from "./useReportUserMutation";

export const ReasoningScreen = ({
  navigation,
  route: { params },
}: StackScreenProps<ReportScreens, "REASONING">) => {
  const { userToReport, feedbackType, roomId, groupId } = params;
  const { aboutUserId, displayName, avatar } = userToReport;
  const reasons = useTypedSelector(({ entities }) => entities.reportReasons);
  // Undefined means that nothing is chosen yet. The checks compare with undefined rather than test
  // for truth, so an id of 0 would count as a choice.
  const [reasonId, setReasonId] = useState<number>();
  const { reportUser, loading } = useReportUserMutation();

  useFocusEffect(useCallback(() => logReporting("REASONING_SCREEN_FOCUSED", params), [params]));

  const onReported = useActionCallbackRef((reportId: number) => {
    logReporting("REASONING_SCREEN_ON_SUCCESS");
    // `replace` takes this screen off the stack, so going back cannot lead to a second report. The
    // params travel on whole, because the comment screen needs the user, the feedback type and
    // `reportId`.
    navigation.replace("SUBMITTED", { ...params, reportId });
  });

  const submit = () => {
    // The button is disabled in this case too; the check also narrows `reasonId` to a number for
    // the call.
    if (reasonId === undefined) return;
    void reportUser(
      { aboutUserId, feedbackType, roomId, groupId, reportReasonId: reasonId },
      { onSuccess: (reportId) => onReported.current(reportId) },
    );
  };

  // The chooser works with a set, but this screen keeps a single id: `setReasonId` replaces the
  // earlier choice, so the set holds one reason at most. The footer is outside the scroll view and
  // stays visible below a long list.
  return (
    <PlioLoadingView loading={loading}>
      <ScrollView contentContainerStyle={styles.column}>
        <ReportedUser avatar={avatar} avatarSize={wp(15)} type="subheadingBold">
          {staticTr(t("What went wrong with {displayName}", { displayName }))}
        </ReportedUser>
        <PlioPadder height={5.6} />
        <PlioTagChooser
          allTags={reasons}
          chosenTags={OrderedSet(reasonId === undefined ? [] : [reasonId])}
          toggleTag={setReasonId}
        />
      </ScrollView>
      <View style={styles.footer}>
        <PlioButton
          type="CTA"
          title={staticTr(t("Submit"))}
          disabled={reasonId === undefined}
          onPress={submit}
        />
      </View>
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({
  column: { padding: wp(6) },
  footer: { paddingHorizontal: wp(6), paddingBottom: wp(6) },
});
