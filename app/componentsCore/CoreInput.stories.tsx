/*
 * Shows the text input's states in the component catalogue: empty, filled, with a submit button,
 * disabled, and with an error. The values are fixed and the change handler does nothing, so the
 * fields keep to the state they demonstrate.
 */
import type { ComponentProps } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { skipTr, t } from "@/translation/tr";
import { CoreInput } from "./inputs/CoreInput";
import { doNothing } from "./StoryColumn";

export default { title: "CoreInput" };

/**
 * The caller's props are spread last, so a story can replace the default `maxLength` or handler.
 */
const Field = (props: ComponentProps<typeof CoreInput>) => (
  <CoreInput maxLength={1000} onChangeText={doNothing} {...props} />
);

const AllFields = () => {
  // Fields that spread this get the icon and placeholder. The placeholder matters where `value` is
  // empty. `error` is given both as a message and as a bare `true` below, because the input takes
  // either.
  const field = { icon: "mute", placeholder: skipTr(t("With icon")) } as const;
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.fields}>
        <Field value="" />
        <Field value="" placeholder={skipTr(t("Placeholder text"))} />
        <Field {...field} value="" />
        <Field {...field} value="Non-empty value" />
        <Field {...field} value="With submit" onSubmit={doNothing} />
        <Field {...field} value="With submit disabled" onSubmit={doNothing} submitDisabled />
        <Field {...field} value="Entire input disabled" onSubmit={doNothing} submitDisabled disabled />
        <Field
          {...field}
          value="Error with message"
          onSubmit={doNothing}
          error={skipTr(t("Error message goes here"))}
        />
        <Field {...field} value="Error without message" onSubmit={doNothing} error />
      </ScrollView>
    </View>
  );
};

export const All = { name: "all", render: () => <AllFields /> };

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    paddingTop: rel(36),
    paddingHorizontal: rel(16),
    backgroundColor: palette.nightfall,
  },
  fields: { gap: rel(16) },
});
