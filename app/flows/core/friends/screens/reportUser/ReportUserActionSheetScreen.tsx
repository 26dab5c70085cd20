/*
 * Lists the reasons from the store as actions on a sheet. A press sends nothing yet: it opens a
 * confirmation pop-up with the route's params and the chosen `reasonId`.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useMemo } from "react";
import { rel } from "@/components/tokens/sizes";
import { CoreActionSheet } from "@/componentsCore/sheets/CoreActionSheet";
import { ModalView } from "@/componentsCore/sheets/ModalView";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { dynamicTr, staticTr, t } from "@/translation/tr";
import { goBack, navigate } from "@/routes/navigationService";
import { logReporting } from "./logReporting";
import { ReportedUser } from "./ReportedUser";

/** The short way to report a user: a list of reasons, without a comment. */
export const ReportUserActionSheetScreen = () => {
  const params = useParams("REPORT_USER_ACTION_SHEET");
  const { setOptions } = useNavigation();
  const reasons = useTypedSelector(({ entities }) => entities.reportReasons);

  // A plain effect, so it logs on mounting and when `params` change, not each time the screen
  // regains focus.
  useEffect(() => logReporting("REASONING_SCREEN_FOCUSED", params), [params]);

  // Keeps the same object until the reasons or the params change, so that the sheet does not get
  // new actions on each render.
  const actions = useMemo(
    () => ({
      header: staticTr(t("Report")),
      actions: reasons.values().map(({ id, title }) => ({
        label: dynamicTr(title),
        onPress: () => navigate("REPORT_USER_CONFIRMATION_POP_UP", { ...params, reasonId: id }),
      })),
    }),
    [reasons, params],
  );

  return (
    <ModalView>
      <CoreActionSheet actions={actions} setHeaderOptions={setOptions} onClose={goBack}>
        <ReportedUser avatar={params.avatar} avatarSize={rel(28)} type="bodyBold" colorType="light">
          {staticTr(t("What went wrong with {displayName}", { displayName: params.displayName }))}
        </ReportedUser>
      </CoreActionSheet>
    </ModalView>
  );
};
