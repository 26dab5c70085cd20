import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { ProcessingSpinner } from "@/componentsCore/ProcessingSpinner";
import { staticTr, t } from "@/translation/tr";

const PATIENCE_MS = 5000;

/** Shows a Cancel button after a while, because a bad connection can take a minute to fail. */
export const CancellableSpinner = ({ onCancel }: { onCancel: () => void }) => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <ProcessingSpinner />
      <View style={styles.wayOut}>
        {isLong && <CoreButtonHelper variant="default" label={staticTr(t("Cancel"))} onPress={onCancel} />}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  // No height, so that the spinner does not move when the button appears.
  wayOut: { height: 0, marginTop: rel(16) },
});
