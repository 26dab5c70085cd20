/*
 * Lets the properties of the open story be edited. Every property that is not a function gets a
 * control by the type of its value: a switch for booleans, a text field for the rest. A change
 * goes up as a new properties object through `setArgs`, and the story is drawn with it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { PlioSwitch } from "@/components/firstGeneration/views/PlioSwitch";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { skipTr } from "@/translation/tr";
import type { Annotations, PanelProps } from "./catalogueTypes";

/**
 * The result is wrapped so that a valid `null` or `false` differs from a failure: "null" gives `{
 * value: null }`, while "{" gives `null`.
 */
const parse = (text: string): { value: unknown } | null => {
  try {
    return { value: JSON.parse(text) };
  } catch {
    return null;
  }
};

type ControlProps = { name: string; value: unknown; onChange: (value: unknown) => void };

/** Edits a text. Other values are shown as JSON, and changes to them count once they are valid JSON. */
const TextControl = ({ value, onChange }: ControlProps) => {
  const isText = typeof value === "string";
  // Fixed at the first render, so the field keeps its shape while its JSON is edited, even if an
  // object becomes a number on the way.
  const [isLong] = useState(typeof value === "object");
  // The typed text is kept apart from the value, because unfinished JSON has no value yet. While
  // "[1," is typed, the field shows it with an error and the story keeps its last valid value.
  const [typed, setTyped] = useState(isText ? value : JSON.stringify(value, null, 1));
  const change = (text: string) => {
    setTyped(text);
    const parsed = isText ? { value: text } : parse(text);
    if (parsed) onChange(parsed.value);
  };
  return (
    <CoreInput
      small
      multiline={isLong}
      customStyle={isLong && styles.long}
      value={typed}
      maxLength={10_000}
      onChangeText={change}
      error={!isText && !parse(typed)}
    />
  );
};

const Control = (props: ControlProps) => (
  <View>
    <PlioText type="micro" color="whisper">
      {skipTr(props.name)}
    </PlioText>
    {typeof props.value === "boolean" ? (
      <PlioSwitch value={props.value} onChange={props.onChange} />
    ) : (
      <TextControl {...props} />
    )}
  </View>
);

const Controls = ({ args, setArgs }: PanelProps) => {
  // Callbacks, including those that record calls, cannot be written as text and are left out.
  const editable = Object.entries(args).filter(([, value]) => typeof value !== "function");
  if (editable.length === 0)
    return (
      <PlioText type="small" color="whisper">
        {skipTr("This story has nothing to change.")}
      </PlioText>
    );
  // Copying `args` keeps the other properties, callbacks too, and gives a new object, which a
  // failed story needs to be drawn again.
  return editable.map(([name, value]) => (
    <Control
      key={name}
      name={name}
      value={value}
      onChange={(changed) => setArgs({ ...args, [name]: changed })}
    />
  ));
};

export const controlsPanel: Annotations = {
  panel: { name: "Controls", render: (props) => <Controls {...props} /> },
};

const styles = StyleSheet.create({ long: { height: rel(120), textAlignVertical: "top" } });
