/** What was fixed when the app was built. Everything may be missing. */
export type BuildConfig = {
  APP_STAGE?: string;
  API_STAGE?: string;
  /** Development builds only: the machine with the state inspector. */
  BUNDLER_IP_ADDRESS?: string;
  /** Addresses of the services, by API stage and service name. */
  hosts?: Record<string, Record<string, string> | undefined>;
  /** How to reach the makers. What is missing is not offered. */
  maker?: { feedbackEmail?: string; tikTokProfile?: string; tikTokScheme?: string; facebookPageId?: string };
  /** On which the links of rooms live, in every stage; with a port where it is not the usual one. */
  roomShareHosts?: string[];
};
