import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { onHardwareBack } from "@/platform/hardwareBack";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { useLocalUserService } from "../../localUsers/localUserService";
import { loginFlow } from "../../loginFlow/loginFlow";
import { useLoginFlow } from "../../useLoginFlow";
import { CardScreen } from "../welcome/CardScreen";

/** The account is now used on another phone. The user can take it back to this one, or log out here. */
export const SignedInElsewhereScreen = () => {
  const { loginLoading } = useLoginFlow();
  const { currentUser } = useLocalUserService().machine.context;
  useEffect(() => onHardwareBack(() => true), []);

  return (
    <CardScreen showLoading={loginLoading}>
      <PlioText type="subheadingBold" color="white" align="center">
        {staticTr(t("You’re signed in somewhere else"))}
      </PlioText>
      <PlioText type="helper" color="veryLightGrey" align="center">
        {staticTr(
          t("{0} only works on one phone at a time. Want to log in on this phone?", { 0: noTr.PLIO }),
        )}
      </PlioText>
      <View style={styles.account}>
        <PlioAvatar avatar={currentUser?.avatar} size={rel(100)} />
        <View>
          <PlioText type="bodyBold" color="white" align="center">
            {skipTr(currentUser?.displayName ?? "")}
          </PlioText>
          <PlioText type="small" color="veryLightGrey" align="center">
            {skipTr(currentUser?.email ?? "")}
          </PlioText>
        </View>
      </View>
      <CoreButtonPrimary
        variant="cta"
        label={staticTr(t("Use this phone"))}
        onPress={loginFlow.sendOnActivateDevice}
      />
      <CoreButtonPrimary variant="list" label={staticTr(t("Log out"))} onPress={loginFlow.sendOnSignOut} />
    </CardScreen>
  );
};

const styles = StyleSheet.create({
  account: { alignItems: "center", gap: rel(8), marginVertical: rel(8) },
});
