/*
 * Draws a form that moves the phone to an update group and reports when that fails. A press stores
 * the group and starts a forced update; the buttons stay locked from then on until the update
 * machine reports an error. There is no step for success, because the app then restarts with the
 * new scripts. Errors come straight from the store and become alerts.
 */
import { useStore } from "jotai";
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { alertErr } from "@/alerts/createAlert";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { getRuntimeVersion } from "@/config/stage";
import { dismissKeyboard } from "@/platform/keyboard";
import { skipTr } from "@/translation/tr";
import { otaForceUpdateErrorAtom, otaUpdateController, useOtaForceUpdateError } from "./otaUpdate";
import { useUpdateGroup } from "./updateGroup";

/**
 * Stands for no pull request; the runtime version is sent in its place.
 */
const mainBeta = "";

/** Lets testers of the beta switch the phone to the version of a pull request, and back. */
export const UpdatesGroupSelectScreen = () => {
  const [updateGroup, setUpdateGroup] = useUpdateGroup();
  // Only the first value counts, for a failure from before the screen opened. Later ones come
  // through the subscription.
  const [hasError, setHasError] = useState(useOtaForceUpdateError() !== "");
  const [entered, setEntered] = useState("");
  // Null while nothing is under way. mainBeta is a group like the others here, and locks the
  // buttons too.
  const [pendingGroup, setPendingGroup] = useState<string | null>(null);
  const isSwitching = pendingGroup !== null;

  // A subscription, because a second failure with the same text would not make the screen draw again.
  const { get, sub } = useStore();
  useEffect(() => {
    const showError = () => {
      const error = get(otaForceUpdateErrorAtom);
      if (error) alertErr(skipTr(error));
      return error !== "";
    };
    showError();
    return sub(otaForceUpdateErrorAtom, () => {
      // The machine clears the error when a forced update starts, which must not unlock the
      // buttons.
      if (!showError()) return;
      setHasError(true);
      setPendingGroup(null);
    });
  }, [get, sub]);

  const switchTo = (group: string) => {
    setPendingGroup(group);
    dismissKeyboard();
    void setUpdateGroup(group);
    otaUpdateController.forceUpdate(group || getRuntimeVersion());
  };

  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <PlioText type="helper" color="white" align="center">
        {skipTr("Enter the PR number:")}
      </PlioText>
      <CoreInput
        value={entered}
        onChangeText={(text: string) => {
          setEntered(text);
          // The mark belongs to the failed entry, so typing removes it.
          setHasError(false);
        }}
        maxLength={1000}
        placeholder={skipTr("####")}
        error={hasError}
      />
      <CoreButtonPrimary
        variant="cta"
        label={skipTr("Switch to PR")}
        icon={pendingGroup === entered ? "loading" : undefined}
        disabled={isSwitching || entered === ""}
        onPress={() => switchTo(entered)}
      />
      <CoreButtonPrimary
        variant="cta"
        label={skipTr("Switch to main beta release")}
        icon={pendingGroup === mainBeta ? "loading" : undefined}
        disabled={isSwitching}
        onPress={() => switchTo(mainBeta)}
      />
      <PlioText type="helper" color="white" align="center">
        {skipTr(`Current update-group: ${updateGroup || "none"}`)}
      </PlioText>
    </ScrollView>
  );
};

const styles = StyleSheet.create({ content: { padding: rel(24), gap: rel(16) } });
