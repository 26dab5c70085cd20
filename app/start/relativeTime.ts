/** Sets the date library to say "4 seconds ago" and "60 minutes ago", where its defaults are less exact. */
import dayjs from "dayjs";
import relativeTime from "dayjs/plugin/relativeTime";
import { languageData } from "@/translation/languages";

dayjs.extend(relativeTime, {
  thresholds: [
    { l: "s", r: 3, d: "second" },
    { l: "ss", r: 44, d: "second" },
    { l: "m", r: 89 },
    { l: "mm", r: 60, d: "minute" },
    { l: "h", r: 89 },
    { l: "hh", r: 24, d: "hour" },
    { l: "d", r: 35 },
    { l: "dd", r: 25, d: "day" },
    { l: "M", r: 45 },
    { l: "MM", r: 10, d: "month" },
    { l: "y", r: 17 },
    { l: "yy", d: "year" },
  ],
});

// The library has no translations for a number of seconds.
for (const { dateLocaleCode, seconds } of Object.values(languageData))
  if (seconds) Object.assign(dayjs.Ls[dateLocaleCode]?.relativeTime ?? {}, { ss: seconds });
