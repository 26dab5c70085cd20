/** "4 seconds ago", "60 minutes ago": counts go on longer than the date library's own settings let them. */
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

// The library's languages have no words for a count of seconds.
for (const { dateLocaleCode, seconds } of Object.values(languageData))
  if (seconds) Object.assign(dayjs.Ls[dateLocaleCode]?.relativeTime ?? {}, { ss: seconds });
