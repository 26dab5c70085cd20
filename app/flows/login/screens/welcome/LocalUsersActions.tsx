import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { UserButton } from "@/componentsCore/buttons/UserButton";
import { staticTr, t } from "@/translation/tr";
import type { LocalUser } from "../../localUsers/localUserMachine";
import { loginFlow } from "../../loginFlow/loginFlow";

const signIn = ({ email }: LocalUser) =>
  email ? loginFlow.sendOnStartVerificationWithCode(email) : loginFlow.sendOnStartVerifyGuest();

const Divider = () => (
  <View style={styles.divider}>
    <View style={styles.line} />
    <PlioText type="small" color="veryLightGrey">
      {staticTr(t("or"))}
    </PlioText>
    <View style={styles.line} />
  </View>
);

/** Shown on a phone with stored accounts. */
export const LocalUsersActions = ({ users, canAddUsers }: { users: LocalUser[]; canAddUsers: boolean }) => (
  <>
    <PlioText type="subheadingBold" color="white" align="center">
      {staticTr(t("Log in"))}
    </PlioText>
    {users.map((user) => (
      <UserButton key={user.userId} user={user} onPress={() => signIn(user)} />
    ))}
    {canAddUsers && (
      <>
        <Divider />
        <CoreButtonPrimary
          variant="list"
          icon="email"
          label={staticTr(t("Log in with another email"))}
          onPress={loginFlow.sendOnStartEnterEmail}
        />
      </>
    )}
    <View style={styles.manage}>
      <CoreButtonHelper
        variant="default"
        label={staticTr(t("Manage Accounts"))}
        onPress={loginFlow.sendOnManageAccounts}
      />
    </View>
  </>
);

const styles = StyleSheet.create({
  divider: { flexDirection: "row", alignItems: "center", gap: rel(12) },
  // Most of the button's height is empty.
  manage: { marginBottom: -rel(16) },
  line: { flex: 1, height: 1, backgroundColor: palette.white30 },
});
