import { getRegionCode } from "@/platform/deviceFacts";
import { countryList } from "@/referenceData/countries/countryList";

/** The country calling code of the phone's region, which the sign-in suggests for the phone number. */
export const getDeviceCallCode = (): string => {
  const country = getRegionCode();
  return (country && countryList.find(({ cca2 }) => cca2 === country)?.extension) || "1";
};
