import { languageData, type InterfaceLanguage } from "./languages";

const ENGLISH = 3;

type Wishes = {
  primary: number | null;
  secondary: number | null;
  /** Only called if the app has neither of the chosen languages. */
  getDeviceCode: () => string | null | undefined;
};

/** The language for the app's texts: the first chosen one that the app has, else the device's, else English. */
export const pickLanguage = ({ primary, secondary, getDeviceCode }: Wishes): InterfaceLanguage => {
  const chosen = [primary, secondary].map((id) => languageData[id ?? 0]).find((language) => language?.active);
  if (chosen) return chosen;
  const deviceCode = getDeviceCode();
  const spoken = Object.values(languageData).find(
    ({ active, iso6391code }) => active && iso6391code === deviceCode,
  );
  return spoken ?? languageData[ENGLISH]!;
};
