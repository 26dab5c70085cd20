/*
 * Draws the pop-up shared by the e-mail and phone number variants, which supply the question and
 * the label of the first button. The second button sends the user back to the choice of methods
 * through two dispatched changes.
 */
import { change, dispatch } from "@/requests/request";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

const chooseAnotherMethod = () => {
  dispatch(change("login/toggleChooseLoginMethod", { visible: true }));
  // Without this, `loginRouteSelector` would keep returning the screen of the method chosen
  // before.
  dispatch(change("login/chooseLoginMethod", { method: null }));
};

type IncorrectAccountCardProps = { question: string; changeLabel: string };

/** Shown when there is no account for the address or phone number that the user has entered. */
export const IncorrectAccountCard = ({ question, changeLabel }: IncorrectAccountCardProps) => (
  <CorePopUp
    heading={staticTr(t("Unable to access this account"))}
    subheading={question}
    buttons={[
      { type: "primary", variant: "default", label: changeLabel },
      {
        type: "primary",
        variant: "default",
        label: staticTr(t("Try another method")),
        onPress: chooseAnotherMethod,
      },
    ]}
  />
);
