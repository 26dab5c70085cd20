/*
 * Shows the age that follows from the year and month in the route parameters, and asks the user to
 * confirm it. Confirming passes the same calculated birth date to the login flow, so the stored
 * date matches the age on screen.
 */
import { dispatch, request } from "@/requests/request";
import { PlioText } from "@/components/PlioText";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { getConservativeAge, getConservativeDateFromYearAndMonth } from "@/flows/login/conservativeAge";
import { useParams } from "@/routes/useParams";
import { skipTr, staticTr, t } from "@/translation/tr";

export const LoginConfirmAgePopUp = () => {
  const { confirmAgeFlowYear, month } = useParams("LOGIN_CONFIRM_AGE_POP_UP");
  // The day is unknown, so the first of the next month is used: March 2010 becomes 2010-04-01,
  // which never makes the user older than they are.
  const conservativeBirthDate = getConservativeDateFromYearAndMonth(`${confirmAgeFlowYear}-${month}-01`);

  const confirm = () => dispatch(request("login/finishConfirmAgeFlow", { conservativeBirthDate }));

  return (
    <CorePopUp
      heading={staticTr(t("Confirm Age"))}
      subheading={staticTr(t("Based on your year and month of birth, your age is:"))}
      buttons={[
        { type: "primary", variant: "cta", label: staticTr(t("Confirm")), onPress: confirm },
        { type: "helper", variant: "default", label: staticTr(t("Edit")) },
      ]}
    >
      <PlioText type="headingBold" colorType="light" align="center">
        {skipTr(String(getConservativeAge(conservativeBirthDate)))}
      </PlioText>
    </CorePopUp>
  );
};
