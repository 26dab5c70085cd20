/*
 * Shows the user's privacy ID as a heading and copies it to the clipboard on request.
 */
import { createAlert } from "@/alerts/createAlert";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { setClipboardText } from "@/platform/clipboard";
import { useTypedSelector } from "@/store/useTypedSelector";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";

/**
 * The success alert waits for the clipboard. The second handler turns a rejection into a silent
 * end, which lets the caller drop the promise without an unhandled rejection.
 */
const copy = (privacyId: string) =>
  setClipboardText(privacyId).then(
    () => createAlert({ body: staticTr(t("Privacy ID copied to clipboard!")), mode: "SUCCESS" }),
    () => undefined,
  );

export const PrivacyIDPopUp = () => {
  // A missing ID becomes an empty string, which disables the copy button below.
  const privacyId = useTypedSelector(({ appUser }) => appUser.privacyId) ?? "";
  return (
    <CorePopUp
      heading={skipTr(privacyId)}
      subheading={staticTr(
        t(
          "This is your privacy ID. Never share this with anyone except {0} customer support. It can be used to delete your account.",
          { 0: noTr.PLIO },
        ),
      )}
      buttons={[
        {
          type: "primary",
          variant: "cta",
          label: staticTr(t("Copy Privacy ID")),
          disabled: privacyId === "",
          onPress: () => void copy(privacyId),
        },
      ]}
    />
  );
};
