/** The link that started the app, as the device stores it. */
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
    /** Whether it has started the app. Then the device keeps it until it has been handled. */
    isLaunchLink?: boolean;
  };
};

export type LinkChanges = { "deepLink/persistInitialLink": PersistedLink };
