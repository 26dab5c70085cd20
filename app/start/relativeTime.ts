/** "4 seconds ago", "60 minutes ago": counts go on longer than the date library's own settings let them. */
import dayjs from "dayjs";
import es from "dayjs/locale/es";
import pt from "dayjs/locale/pt";
import ru from "dayjs/locale/ru";
import relativeTime from "dayjs/plugin/relativeTime";
import { pluralRules } from "@/translation/pluralRules";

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

const russianSeconds = (count: number, withoutSuffix: boolean) => {
  const one = withoutSuffix ? "секунда" : "секунду";
  const words: Partial<Record<string, string>> = { one, few: "секунды" };
  return `${count} ${words[pluralRules.ru(count)] ?? "секунд"}`;
};

// The library's languages have no words for a count of seconds.
Object.assign(dayjs.Ls.en?.relativeTime ?? {}, { ss: "%d seconds" });
Object.assign(es.relativeTime ?? {}, { ss: "%d segundos" });
Object.assign(pt.relativeTime ?? {}, { ss: "%d segundos" });
Object.assign(ru.relativeTime ?? {}, { ss: russianSeconds });
