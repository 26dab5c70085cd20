import type { DeviceFacts, PreferredLocale } from "./deviceFacts.types";
import { getDiskUsage } from "./fileSizes";
import "./launch.web";
import { getRandomId } from "./randomValues";
import { wait } from "@/utils/wait";

const UNIQUE_ID_KEY = "deviceUniqueId";

/** Each phone on the page is a device of its own, until it is reset. */
export const getUniqueId = (): string => {
  const id = localStorage.getItem(UNIQUE_ID_KEY) ?? getRandomId();
  localStorage.setItem(UNIQUE_ID_KEY, id);
  return id;
};

export const getPreferredLocales = (): PreferredLocale[] =>
  navigator.languages.map((languageTag) => {
    const { language, region } = new Intl.Locale(languageTag);
    return { languageTag, languageCode: language, regionCode: region ?? null };
  });

export const getRegionCode = (): string | null =>
  getPreferredLocales().find(({ regionCode }) => regionCode)?.regionCode ?? null;

/** Waits until the app has started, because a browser takes long to format its first date. */
const clockOptions = async (options: Intl.DateTimeFormatOptions = {}) => {
  await wait(500);
  return Intl.DateTimeFormat(navigator.language, options).resolvedOptions();
};

export const getTimeZone = async (): Promise<string> => (await clockOptions()).timeZone;

export const getIs24HourClock = async (): Promise<boolean> =>
  (await clockOptions({ hour: "numeric" })).hourCycle?.startsWith("h2") ?? false;

/** From version 14 on, the app gets the microphone only once it has been in the foreground. */
export const getSystemVersion = (): string => "15";

export const getModelId = (): string => "Browser phone";

/** As high as the bar that the frame of the phone draws. */
export const getStatusBarHeight = (): number | undefined => 24;

export const hasDisplayNotch = (): boolean => false;

export const getDeviceFacts = async (): Promise<DeviceFacts> => {
  const { totalDiskCapacity, freeDiskStorage } = await getDiskUsage();
  // In gigabytes. Some browsers do not tell it.
  const { deviceMemory } = navigator as { deviceMemory?: number };
  const totalMemory = deviceMemory ? deviceMemory * 2 ** 30 : null;
  return {
    apiLevel: 35,
    brand: "Browser",
    carrier: null,
    country: getRegionCode(),
    manufacturer: "Browser",
    model: getModelId(),
    systemVersion: getSystemVersion(),
    isEmulator: true,
    isTablet: false,
    freeDiskStorage,
    totalDiskCapacity,
    totalMemory,
    maxMemory: totalMemory,
  };
};
