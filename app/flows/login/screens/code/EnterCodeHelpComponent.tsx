import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { skipTr, staticTr, t } from "@/translation/tr";
import { useCountDownTimer } from "./useCountDownTimer";

const RESEND_AFTER_MS = 30_000;

type EnterCodeHelpProps = {
  enteredEmail: string;
  /** Milliseconds since the epoch. */
  nextCodeAvailableAtTimestamp?: number;
  onSetCodeNextAvailableAt: (timestamp: number) => void;
  onCodeRequested: (email: string) => void;
  onStartChangeEmail: () => void;
};

export const EnterCodeHelpComponent = ({
  enteredEmail,
  nextCodeAvailableAtTimestamp,
  onSetCodeNextAvailableAt,
  onCodeRequested,
  onStartChangeEmail,
}: EnterCodeHelpProps) => {
  const { finished, timerString } = useCountDownTimer({ until: nextCodeAvailableAtTimestamp });

  const resend = () => {
    onSetCodeNextAvailableAt(Date.now() + RESEND_AFTER_MS);
    onCodeRequested(enteredEmail);
  };

  return (
    <CorePopUp
      heading={staticTr(t("Trouble logging in?"))}
      subheading={staticTr(
        t("Check your spam folder and make sure your email's spelled right! We sent a code to:"),
      )}
      buttons={[
        {
          type: "primary",
          variant: "cta",
          icon: "email",
          label: staticTr(t("Resend email")),
          disabled: !finished,
          onPress: resend,
        },
        {
          type: "primary",
          variant: "default",
          icon: "edit",
          label: staticTr(t("Change email address")),
          noAutoClose: true,
          onPress: onStartChangeEmail,
        },
      ]}
    >
      <View style={styles.body}>
        <PlioText type="bodyBold" color="white" align="center">
          {skipTr(enteredEmail)}
        </PlioText>
        {!finished && (
          <PlioText type="helper" color="veryLightGrey" align="center">
            {staticTr(
              t("Resend code will be available in {secondsToGoClock}", { secondsToGoClock: timerString }),
            )}
          </PlioText>
        )}
      </View>
    </CorePopUp>
  );
};

const styles = StyleSheet.create({ body: { gap: rel(12) } });
