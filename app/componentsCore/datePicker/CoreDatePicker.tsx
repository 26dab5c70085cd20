/*
 * Lets the user choose a day with three wheels, placed in the order that the locale asks for. It
 * keeps no chosen date itself: `value` is split into year, month and day, a turned wheel replaces
 * one part, and the result goes to the owner, whose new `value` moves the wheels.
 */
import dayjs from "dayjs";
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import {
  dayOptions,
  getDateFormatOrder,
  midnightOf,
  monthOptions,
  yearOptions,
  type DatePart,
} from "./dateParts";
import { Wheel } from "./Wheel";
import { itemHeight, wheelHeight } from "./wheelSizes";

/** The latest day that can be chosen. Fixed when the app starts, so that the lists do not change while in use. */
const latest = Date.now();

type CoreDatePickerProps = {
  /** In milliseconds since 1970. */
  value: number;
  /** Gets the local midnight of the chosen day. */
  onChange: (value: number) => void;
};

const positions = ["left", "inner", "right"] as const;

export const CoreDatePicker = ({ value, onChange }: CoreDatePickerProps) => {
  // Read once per mount, so a change of locale shows only after the picker is mounted again.
  const [order] = useState(() => getDateFormatOrder(dayjs.locale()));
  const [years] = useState(() => yearOptions(new Date(latest).getFullYear()));
  const [months] = useState(monthOptions);
  const shown = new Date(value);
  const parts = { year: shown.getFullYear(), month: shown.getMonth(), date: shown.getDate() };
  const days = useMemo(() => dayOptions(parts.year, parts.month), [parts.year, parts.month]);
  const options = { year: years, month: months, date: days };

  // Ignores days after `latest`. If the app started on 10 June, turning 20 May to June gives 20
  // June, so `onChange` is not called, `value` stays and the wheel goes back to May.
  const change = (part: DatePart, chosen: number) => {
    const next = { ...parts, [part]: chosen };
    const candidate = midnightOf(next.year, next.month, next.date);
    if (candidate <= latest) onChange(candidate);
  };

  return (
    <View style={styles.wheels}>
      <View style={styles.highlight} />
      {order.map((part, index) => (
        <Wheel
          key={part}
          position={positions[index]!}
          options={options[part]}
          value={parts[part]}
          onChange={(chosen) => change(part, chosen)}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  wheels: { flexDirection: "row" },
  highlight: {
    position: "absolute",
    top: wheelHeight / 2 - itemHeight / 2,
    left: 0,
    right: 0,
    height: itemHeight,
    borderRadius: rel(8),
    backgroundColor: palette.white20,
  },
});
