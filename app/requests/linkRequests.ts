/** What the device keeps of the link that started the app. */
type PersistedLink =
  | {
      initialLinkStatus: "SET";
      initialLinkUrl: string | null;
      initialLinkInstallReferrer: string | null;
      initialLinkInstall: boolean;
    }
  | { initialLinkStatus: "NONE" };

/** Links that lead people into the app. */
export type LinkRequests = {
  "deepLink/getInitialLink": null;
  "deepLink/handleLinkOpen": {
    url?: string | null;
    install?: boolean;
    installReferrer?: string | null;
    /** The device keeps it until it has been dealt with. */
    isLaunchLink?: boolean;
  };
};

export type LinkChanges = { "deepLink/persistInitialLink": PersistedLink };
