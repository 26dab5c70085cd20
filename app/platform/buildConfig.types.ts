/** Settings that are fixed when the app is built. Any of them may be missing. */
export type BuildConfig = {
  APP_STAGE?: string;
  API_STAGE?: string;
  /** Development builds only: the machine with the state inspector. */
  BUNDLER_IP_ADDRESS?: string;
  /** Addresses of the services, by API stage and service name. */
  hosts?: Record<string, Record<string, string> | undefined>;
  /** Ways to reach the people who make the app. The app hides those that are missing. */
  maker?: { feedbackEmail?: string; tikTokProfile?: string; tikTokScheme?: string; facebookPageId?: string };
  /** The hosts of links to rooms, in every stage; with a port unless it is the usual one. */
  roomShareHosts?: string[];
};
