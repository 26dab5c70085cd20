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

/** The first thing that anybody sees of the app. */
export const LoginScreen = () => {
  const { canAddUsers, isReady, localUsers, loginLoading, machine, verificationWithCodeLoading } =
    useLoginFlow();
  // At a sign-out, the one machine is at rest a moment before the other.
  const canStart = isReady && machine.matches("INITIAL");
  useEffect(() => {
    if (canStart) loginFlow.sendOnLoginFlowStarted();
  }, [canStart]);

  return (
    <CardScreen
      showLoading={loginLoading || verificationWithCodeLoading}
      // Whoever is in already would come into the app without a name, and be asked for it in the middle of a room.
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
