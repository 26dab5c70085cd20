/** Texts for the time and the day of a message, in the phone's time zone. */
import dayjs from "dayjs";
import localizedFormat from "dayjs/plugin/localizedFormat";
import timezone from "dayjs/plugin/timezone";
import utc from "dayjs/plugin/utc";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.extend(localizedFormat);

const DAY = 24 * 60 * 60_000;
const dayOffsets = new Map<string, number | null>();

const findOffset = (time: number, timeZone: string) => {
  try {
    return dayjs(time).tz(timeZone).utcOffset();
  } catch {
    // The script engine does not know all names that phones give to their time zones.
    return dayjs(time).utcOffset();
  }
};

/** In minutes. Finding the offset is slow, so it is kept for each day on which it does not change. */
const getOffset = (time: number, timeZone: string): number => {
  const day = Math.floor(time / DAY);
  const key = `${timeZone} ${day}`;
  if (!dayOffsets.has(key)) {
    const [first, last] = [findOffset(day * DAY, timeZone), findOffset((day + 1) * DAY - 1, timeZone)];
    dayOffsets.set(key, first === last ? first : null);
  }
  return dayOffsets.get(key) ?? findOffset(time, timeZone);
};

/** Only for texts. The phone's script engine itself stays in the time zone in which the app started. */
export const inZone = (time: string | number, timeZone: string) => {
  const moment = Number(new Date(time));
  return dayjs.utc(moment).add(getOffset(moment, timeZone), "minute");
};

export const usePlioMsgCreatedAtFormatted = (createdAt: string) => {
  const { is24HourFormat, timeZone } = useTypedSelector(({ device }) => device);
  return {
    createdTimeFormatted: inZone(createdAt, timeZone).format(is24HourFormat ? "H:mm" : "h:mm A"),
  };
};

/** "Sep 4, 2023". */
export const formatMediumDate = (time: string) => dayjs(time).format("ll");

const toDay = (time: string | number, timeZone: string) => inZone(time, timeZone).startOf("day");

export const isSameDay = (one: string, other: string, timeZone: string) =>
  inZone(one, timeZone).format("YYYY-MM-DD") === inZone(other, timeZone).format("YYYY-MM-DD");

/** "Today", "Yesterday", then the weekday, then the date. */
export const formatDay = (time: string, timeZone: string, now = Date.now()): string => {
  const day = toDay(time, timeZone);
  if (dayjs(now).diff(time, "day") >= 7) return day.format("ll");
  const daysAgo = Math.round(toDay(now, timeZone).diff(day, "day", true));
  if (daysAgo <= 0) return staticTr(t("Today"));
  if (daysAgo === 1) return staticTr(t("Yesterday"));
  return day.format(daysAgo <= 6 ? "dddd" : "L");
};
