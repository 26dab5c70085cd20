/*
 * Keeps the header in place and centres a loading icon in the space below it. The padding at the
 * top is the same as in `InviteListEmpty`, so the header starts at the same height in both.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useInviteListTop } from "./inviteListLayout";

/** Shown until the list has loaded. */
export const InviteListLoading = ({ header }: { header: ReactNode }) => (
  <View style={[styles.screen, { paddingTop: useInviteListTop() + rel(16) }]}>
    {header}
    <View style={styles.loading}>
      <CoreIcon icon="loading" size={rel(48)} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  loading: { flex: 1, alignItems: "center", justifyContent: "center" },
});
