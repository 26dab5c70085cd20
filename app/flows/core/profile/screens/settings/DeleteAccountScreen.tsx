import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { Graphic } from "@/components/icons/Graphic";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { BaseScreen } from "@/componentsCore/BaseScreen";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { goBack } from "@/routes/navigationService";
import { noTr, staticTr, t } from "@/translation/tr";
import { useDeleteAccountMutation } from "./useDeleteAccountMutation";

const Warnings = () => {
  const lines = [
    staticTr(t("You can't login again")),
    staticTr(t("You'll lose your {0} friends", { 0: noTr.PLIO })),
    staticTr(t("You can't see your game stats")),
  ];
  return (
    <View style={styles.panel}>
      {lines.map((line, index) => (
        <View key={line} style={[styles.warning, index > 0 && styles.divider]}>
          <CoreIcon icon="close" color="red" />
          <PlioText type="body" color="white" customStyle={styles.line}>
            {line}
          </PlioText>
        </View>
      ))}
    </View>
  );
};

export const DeleteAccountScreen = () => {
  const { deleteAccount, loading } = useDeleteAccountMutation();
  return (
    <BaseScreen>
      <View style={styles.content}>
        <View style={styles.heading}>
          <PlioText type="extraLargeBold" color="white" align="center">
            {staticTr(t("Delete forever?"))}
          </PlioText>
          <PlioText type="body" color="white" align="center">
            {staticTr(t("There's no way to undo this!"))}
          </PlioText>
        </View>
        <Graphic name="sadKids" style={styles.picture} />
        <Warnings />
        <View style={styles.buttons}>
          <CoreButtonPrimary
            variant="danger"
            label={staticTr(t("Delete Account"))}
            disabled={loading}
            onPress={() => void deleteAccount()}
          />
          <CoreButtonPrimary
            variant="default"
            label={staticTr(t("Cancel"))}
            disabled={loading}
            onPress={goBack}
          />
        </View>
      </View>
    </BaseScreen>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: "center", gap: rel(24), padding: rel(24) },
  heading: { gap: rel(8) },
  // Shrinks on short screens, to leave room for the buttons.
  picture: { alignSelf: "center", width: undefined, height: rel(200), flexShrink: 1 },
  panel: { borderRadius: rel(16), backgroundColor: palette.white10 },
  warning: { flexDirection: "row", alignItems: "center", gap: rel(8), padding: rel(16) },
  divider: { borderTopWidth: 1, borderColor: palette.white15 },
  line: { flex: 1 },
  buttons: { gap: rel(16) },
});
