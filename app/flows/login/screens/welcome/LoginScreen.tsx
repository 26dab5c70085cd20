import { useEffect } from "react";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { staticTr, t } from "@/translation/tr";
import { loginFlow } from "../../loginFlow/loginFlow";
import { useLoginFlow } from "../../useLoginFlow";
import { CardScreen } from "./CardScreen";
import { LocalUsersActions } from "./LocalUsersActions";

const NoLocalUsersActions = () => (
  <>
    <CoreButtonPrimary
      variant="cta"
      label={staticTr(t("Start Playing!"))}
      onPress={loginFlow.sendOnStartNewUser}
    />
    <CoreButtonPrimary
      variant="list"
      label={staticTr(t("I already have an account"))}
      onPress={loginFlow.sendOnStartEnterEmail}
    />
  </>
);

export const LoginScreen = () => {
  const { canAddUsers, isReady, localUsers, loginLoading, machine, verificationWithCodeLoading } =
    useLoginFlow();
  // After a sign-out, one of the two machines is ready a moment before the other.
  const canStart = isReady && machine.matches("INITIAL");
  useEffect(() => {
    if (canStart) loginFlow.sendOnLoginFlowStarted();
  }, [canStart]);

  return (
    <CardScreen
      showLoading={loginLoading || verificationWithCodeLoading}
      // During the onboarding the user is signed in already: cancelling would open the app before they have a name.
      onCancel={machine.matches("ONBOARDING") ? undefined : loginFlow.sendOnGivenUp}
    >
      {localUsers.length > 0 ? (
        <LocalUsersActions users={localUsers} canAddUsers={canAddUsers} />
      ) : (
        <NoLocalUsersActions />
      )}
    </CardScreen>
  );
};
