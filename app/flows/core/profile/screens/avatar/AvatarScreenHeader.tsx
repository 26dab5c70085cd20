/*
 * Lays out a top bar with the gem balance on the right and, if the caller passes onCancel, a close
 * button on the left. Without a button an empty View takes its place, because space-between would
 * move a lone child to the left edge.
 */
import { StyleSheet, View } from "react-native";
import { contentHeight, headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { GemsBalance } from "@/flows/core/gems/GemsBalance";
import { staticTr, t } from "@/translation/tr";

/** Has no close button while the user decides whether to buy an item. */
export const AvatarScreenHeader = ({ onCancel }: { onCancel?: () => void }) => (
  <View style={styles.header}>
    {onCancel ? (
      <CoreButtonIcon
        variant="cta"
        icon="close"
        accessibilityLabel={staticTr(t("Close"))}
        onPress={onCancel}
      />
    ) : (
      <View />
    )}
    <GemsBalance />
  </View>
);

/**
 * The height includes the padding, so the bottom padding is whatever remains, and the row keeps
 * exactly contentHeight for its children.
 */
const styles = StyleSheet.create({
  header: {
    height: headerHeight,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingTop: fullScreenTopPadding,
    paddingBottom: headerHeight - fullScreenTopPadding - contentHeight,
    paddingHorizontal: rel(16),
    zIndex: 1,
  },
});
