import dayjs from "dayjs";
import localizedFormat from "dayjs/plugin/localizedFormat";
import { getDateFormatOrder } from "@/componentsCore/datePicker/dateParts";
import { inZone } from "../messaging/msgTime";

dayjs.extend(localizedFormat);

/** "10:24", then "Monday", then "Mar 4"; "4 mar" where days come first, as "mar 4" is a Tuesday in Spanish. */
export const humanizedTimeSinceNow = (time: string, timeZone: string): string => {
  const hours = dayjs().diff(time, "hour");
  if (hours < 24) return inZone(time, timeZone).format("LT");
  if (hours < 7 * 24) return inZone(time, timeZone).format("dddd");
  return dayjs(time).format(getDateFormatOrder(dayjs.locale())[0] === "date" ? "D MMM" : "MMM D");
};
