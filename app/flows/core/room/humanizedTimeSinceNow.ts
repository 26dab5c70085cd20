import dayjs from "dayjs";
import localizedFormat from "dayjs/plugin/localizedFormat";

dayjs.extend(localizedFormat);

/** "10:24", then "Monday", then "Mar 4". */
export const humanizedTimeSinceNow = (time: string | Date): string => {
  const then = dayjs(time);
  const hours = dayjs().diff(then, "hour");
  if (hours < 24) return then.format("LT");
  return then.format(hours < 7 * 24 ? "dddd" : "MMM D");
};
