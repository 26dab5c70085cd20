import dayjs from "dayjs";
import localizedFormat from "dayjs/plugin/localizedFormat";
import { getDateFormatOrder } from "@/componentsCore/datePicker/dateParts";

dayjs.extend(localizedFormat);

/** "10:24", then "Monday", then "Mar 4"; "4 mar" where days come first, as "mar 4" is a Tuesday in Spanish. */
export const humanizedTimeSinceNow = (time: string | Date): string => {
  const then = dayjs(time);
  const hours = dayjs().diff(then, "hour");
  if (hours < 24) return then.format("LT");
  if (hours < 7 * 24) return then.format("dddd");
  return then.format(getDateFormatOrder(dayjs.locale())[0] === "date" ? "D MMM" : "MMM D");
};
