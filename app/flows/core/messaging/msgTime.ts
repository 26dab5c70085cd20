/** When a message was sent, as the clock and the calendar of this phone tell it. */
import dayjs from "dayjs";
import localizedFormat from "dayjs/plugin/localizedFormat";
import timezone from "dayjs/plugin/timezone";
import utc from "dayjs/plugin/utc";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.extend(localizedFormat);

export const usePlioMsgCreatedAtFormatted = (createdAt: string) => {
  const { is24HourFormat, timeZone } = useTypedSelector(({ device }) => device);
  return {
    createdTimeFormatted: dayjs(createdAt)
      .tz(timeZone)
      .format(is24HourFormat ? "H:mm" : "h:mm A"),
  };
};

/** "Sep 4, 2023". */
export const formatMediumDate = (time: string) => dayjs(time).format("ll");

const toDay = (time: string | number, timeZone: string) => dayjs(time).tz(timeZone).startOf("day");

export const isSameDay = (one: string, other: string, timeZone: string) =>
  toDay(one, timeZone).isSame(toDay(other, timeZone));

/** "Today", "Yesterday", then the weekday, then the date. */
export const formatDay = (time: string, timeZone: string, now = Date.now()): string => {
  const day = toDay(time, timeZone);
  if (dayjs(now).diff(time, "day") >= 7) return day.format("ll");
  const daysAgo = Math.round(toDay(now, timeZone).diff(day, "day", true));
  if (daysAgo <= 0) return staticTr(t("Today"));
  if (daysAgo === 1) return staticTr(t("Yesterday"));
  return day.format(daysAgo <= 6 ? "dddd" : "L");
};
