import { getRegionCode } from "@/platform/deviceFacts";
import { countryList } from "@/referenceData/countries/countryList";

/** The phone number's call code that the sign-in starts with: that of the device's country. */
export const getDeviceCallCode = (): string => {
  const country = getRegionCode();
  return (country && countryList.find(({ cca2 }) => cca2 === country)?.extension) || "1";
};
