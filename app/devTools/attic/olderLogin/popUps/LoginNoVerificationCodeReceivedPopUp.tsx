/*
 * Helps a user who is waiting for a code: they can have it sent again or enter another address or
 * number. The route parameters decide between the e-mail and the phone texts and actions, while
 * the layout is shared. Resending is blocked for 30 seconds after the last attempt, whose time
 * comes from the login state.
 */
import { useEffect, useState } from "react";
import { change, dispatch, request } from "@/requests/request";
import { PlioText } from "@/components/PlioText";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { secondsToClock } from "@/utils/clocks";

const COOLDOWN = 30;

/**
 * Rounds up, so the button stays disabled until the full time is over: 12.2 seconds after the
 * attempt, 17.8 remain and 18 is returned. Without an attempt, or after the cooldown, the result
 * is 0.
 */
const getSecondsToGo = (lastAttemptAt: Date | null) =>
  lastAttemptAt ? Math.max(0, Math.ceil(COOLDOWN - (Date.now() - lastAttemptAt.getTime()) / 1000)) : 0;

const useSecondsToGo = () => {
  const lastAttemptAt = useTypedSelector(({ login }) => login.verificationLastAttemptAt);
  // The tick only forces a new render. The remaining time comes from the clock, so late or missed
  // ticks do not make it drift.
  const [, setTick] = useState(0);
  useEffect(() => {
    const ticking = setInterval(() => setTick((tick) => tick + 1), 500);
    // Stops the timer when the pop-up goes away or a new attempt restarts the effect.
    return () => clearInterval(ticking);
  }, [lastAttemptAt]);
  return getSecondsToGo(lastAttemptAt);
};

const forEmail = (email: string) => ({
  heading: staticTr(t("Didn't receive email?")),
  subheading: staticTr(t("Check your spam folder or if you have misspelled your email ({0})", { 0: email })),
  resendLabel: staticTr(t("Resend Email")),
  resend: () => dispatch(request("login/requestEmail")),
  changeLabel: staticTr(t("Change Email Address")),
  forget: () => dispatch(change("LOGIN_EDIT_EMAIL", { email: "" })),
});

const forPhone = (fullPhoneNumber: string) => ({
  heading: staticTr(t("Didn't receive code?")),
  subheading: staticTr(
    t("Please check if you entered the correct phone number: {0}", { 0: fullPhoneNumber }),
  ),
  resendLabel: staticTr(t("Resend Code")),
  resend: () => dispatch(request("login/requestPhoneCode")),
  changeLabel: staticTr(t("Change Phone Number")),
  forget: () => dispatch(change("LOGIN_EDIT_PHONE_NUMBER", { phoneNumber: "" })),
});

export const LoginNoVerificationCodeReceivedPopUp = () => {
  const params = useParams("LOGIN_NO_VERIFICATION_CODE_RECEIVED_POP_UP");
  const secondsToGo = useSecondsToGo();
  // Tests whether the key is present, not its value, which also tells TypeScript which parameters
  // it has.
  const { heading, subheading, resendLabel, resend, changeLabel, forget } =
    "email" in params ? forEmail(params.email) : forPhone(params.fullPhoneNumber);

  // Clears the rejected address or number first, then resets the pending code, so the user can
  // start over with an empty field.
  const enterAnother = () => {
    forget();
    dispatch(change("LOGIN_RESET_VERIFY_CODE_PENDING"));
  };

  return (
    <CorePopUp
      heading={heading}
      subheading={subheading}
      buttons={[
        {
          type: "primary",
          variant: "default",
          label: resendLabel,
          disabled: secondsToGo > 0,
          onPress: resend,
        },
        { type: "primary", variant: "default", label: changeLabel, onPress: enterAnother },
      ]}
    >
      {secondsToGo > 0 && (
        <PlioText type="small" colorType="grey" align="center">
          {staticTr(
            t("Resend code will be available in {secondsToGoClock}", {
              secondsToGoClock: secondsToClock(secondsToGo),
            }),
          )}
        </PlioText>
      )}
    </CorePopUp>
  );
};
