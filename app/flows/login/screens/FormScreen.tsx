import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { BaseScreen } from "@/componentsCore/BaseScreen";
import { rel } from "@/components/tokens/sizes";
import { contentHeight } from "@/components/tokens/headerSizes";
import { Headline } from "./Headline";

type FormScreenProps = {
  showLoading: boolean;
  heading: string;
  /** Below the heading. */
  text?: ReactNode;
  children?: ReactNode;
};

/** One question with its field. On a small phone with its keyboard open, the form scrolls. */
export const FormScreen = ({ showLoading, heading, text, children }: FormScreenProps) => (
  <BaseScreen withKeyboardAvoiding showLoading={showLoading}>
    <ScrollView
      keyboardShouldPersistTaps="handled"
      alwaysBounceVertical={false}
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      contentContainerStyle={styles.form}
    >
      <Headline title={heading} text={text} />
      {children}
    </ScrollView>
  </BaseScreen>
);

const styles = StyleSheet.create({
  // The header floats above it.
  screen: { flex: 1, marginTop: contentHeight },
  form: { flexGrow: 1, justifyContent: "center", gap: rel(24), paddingHorizontal: rel(24) },
});
