import { OrderedMap } from "@/utils/OrderedMap";
import { countryData } from "./countryData";

type CallCodeEntry = { id: number; name: string; cca2: string; extension: string; flag: string };

const entries = Object.values(countryData)
  .flatMap(({ callCodes, commonName, cca2, flag }) =>
    callCodes.map((code) => ({ name: commonName, cca2, extension: String(code), flag })),
  )
  .map((entry, index): [number, CallCodeEntry] => [index + 1, { id: index + 1, ...entry }]);

/** One entry for each telephone call code of each country, numbered from 1. */
export const countryList: OrderedMap<number, CallCodeEntry> = OrderedMap(entries);
