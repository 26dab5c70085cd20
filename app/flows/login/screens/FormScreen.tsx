/*
 * Lays out a sign-in question: heading and text go to Headline, the children follow below, and
 * BaseScreen gets the loading and keyboard settings. A button reacts to the first tap while the
 * keyboard is open, because the scroll view lets its children handle taps instead of spending that
 * tap on closing the keyboard.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { BaseScreen } from "@/componentsCore/BaseScreen";
import { rel } from "@/components/tokens/sizes";
import { contentHeight } from "@/components/tokens/headerSizes";
import { Headline } from "./Headline";

type FormScreenProps = {
  showLoading: boolean;
  heading: string;
  text?: ReactNode;
  children?: ReactNode;
};

/** A screen with one question. It scrolls on small phones, when the keyboard is open. */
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

/**
 * In form, flexGrow lets short content fill the height and be centred, while longer content grows
 * past it and scrolls.
 */
const styles = StyleSheet.create({
  // The header floats above the screen.
  screen: { flex: 1, marginTop: contentHeight },
  form: { flexGrow: 1, justifyContent: "center", gap: rel(24), paddingHorizontal: rel(24) },
});
