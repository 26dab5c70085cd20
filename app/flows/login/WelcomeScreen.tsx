/*
 * Greets the user with a single button that signs in as a guest. The button is blocked while the
 * attempt runs and comes back only if it fails.
 */
import { useState } from "react";
import { createAlert } from "@/alerts/createAlert";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlaceholderPage } from "@/navigation/placeholder/PlaceholderPage";
import { noTr, staticTr, t } from "@/translation/tr";
import { continueAsGuest } from "./continueAsGuest";

/** The one way in until the sign-in is there. */
export const WelcomeScreen = () => {
  const [isBusy, setIsBusy] = useState(false);

  const enter = async () => {
    // Set before the first await, so that the button is disabled during the attempt.
    setIsBusy(true);
    try {
      await continueAsGuest();
    } catch {
      createAlert({ body: staticTr(t("That did not work. Please try again.")), mode: "ERR" });
      // There is no reset after success, so a second guest sign-in cannot be started from here
      // while the screen is still visible.
      setIsBusy(false);
    }
  };

  return (
    <PlaceholderPage
      picture="artPopupImagesPlio"
      title={staticTr(t("Welcome to {0}", { 0: noTr.PLIO }))}
      line={staticTr(t("Small games, big laughs: play together while you talk."))}
    >
      <CoreButtonPrimary
        variant="cta"
        label={staticTr(t("Continue as guest"))}
        disabled={isBusy}
        onPress={enter}
      />
    </PlaceholderPage>
  );
};
