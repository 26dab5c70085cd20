import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { GradientView } from "@/components/GradientView";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CardLight, cardHalo } from "@/componentsCore/popUp/CardLight";

export const ActionCard = ({ children }: { children?: ReactNode }) => (
  <GradientView gradient={palette.gradientNightfall} style={styles.card}>
    <CardLight radius={rel(32) - 1} />
    {children}
  </GradientView>
);

const styles = StyleSheet.create({
  card: {
    gap: rel(12),
    marginHorizontal: rel(16),
    padding: rel(24),
    borderRadius: rel(32),
    borderWidth: 1,
    borderColor: palette.edge,
    ...cardHalo,
  },
});
