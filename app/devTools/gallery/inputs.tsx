/*
 * Supplies gallery entries for the text inputs in their various states. CoreInput is shown through
 * Field, which keeps the typed text, so the samples can be edited and not just looked at.
 * PlioTextArea is used directly and starts from its own default value.
 */
import { useState, type ReactNode } from "react";
import { View } from "react-native";
import { PlioTextArea } from "@/components/firstGeneration/views/PlioTextArea";
import { CoreInput, type CoreInputProps } from "@/componentsCore/inputs/CoreInput";
import type { GalleryEntry } from "../galleryEntry";

const Stack = ({ children }: { children: ReactNode }) => <View style={{ gap: 12 }}>{children}</View>;

/**
 * Takes initial out of the props so that it does not reach CoreInput. Value and onChangeText
 * follow the spread, so the state here wins over anything passed under those names.
 */
const Field = ({ initial = "", ...props }: CoreInputProps & { initial?: string }) => {
  // The initial text counts only on the first render; later the state belongs to the typing,
  // separately for each field.
  const [value, setValue] = useState(initial);
  return <CoreInput {...props} value={value} onChangeText={setValue} />;
};

const nothing = () => undefined;
const longText = "Everybody who has ever written a text that is longer than its field";

export const gallery: GalleryEntry[] = [
  {
    name: "CoreInput",
    render: () => (
      <Stack>
        <Field placeholder="Your name" />
        <Field initial="Mia" />
        <Field initial="Mia" autoFocus />
        <Field icon="email" placeholder="Your email" />
        <Field icon="email" initial={longText} />
        <Field initial="Mia" disabled />
      </Stack>
    ),
  },
  {
    name: "CoreInput in error",
    // An error is either a message or a bare true, which marks the field without any text.
    render: () => (
      <Stack>
        <Field icon="email" initial="mia@" error="This is not an email address" />
        <Field initial="Mia" error />
        <Field initial="123" textAlign="center" error="Wrong code" />
      </Stack>
    ),
  },
  {
    name: "CoreInput, centred",
    render: () => (
      <Stack>
        <Field placeholder="Code" textAlign="center" />
        <Field initial="1234" textAlign="center" />
        <Field icon="lock" initial="1234" textAlign="center" />
      </Stack>
    ),
  },
  {
    name: "CoreInput with a button",
    // Passing onSubmit is common to all three; the flags then show the button disabled and at
    // work.
    render: () => (
      <Stack>
        <Field initial="Mia" onSubmit={nothing} />
        <Field placeholder="Your name" onSubmit={nothing} submitDisabled />
        <Field initial="Mia" onSubmit={nothing} submitInProgress />
      </Stack>
    ),
  },
  {
    name: "CoreInput, small, alone and beside another",
    // Field passes a value even to the uncontrolled input, so initial and defaultValue hold the
    // same text and agree at the start.
    render: () => (
      <Stack>
        <Field small icon="search" placeholder="Search" />
        <Field small icon="search" initial="Ludo" defaultValue="Ludo" uncontrolled />
        <View style={{ flexDirection: "row", gap: 8 }}>
          <Field small initial="Ludo" />
          <Field small placeholder="Chess" />
        </View>
      </Stack>
    ),
  },
  {
    name: "PlioTextArea",
    // The boxes give each text area a fixed height of 120 to fill.
    render: () => (
      <View style={{ gap: 12, padding: 16, backgroundColor: "white" }}>
        <View style={{ height: 120 }}>
          <PlioTextArea placeholder="What happened?" />
        </View>
        <View style={{ height: 120 }}>
          <PlioTextArea showWarning defaultValue={longText} />
        </View>
      </View>
    ),
  },
];
