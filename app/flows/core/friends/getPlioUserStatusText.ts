import { staticTr, t } from "@/translation/tr";

type Question = {
  /** The online status as the server gives it. */
  status: string | null | undefined;
  /** Returns an empty text for people who are offline or inactive. */
  hideOfflineInactive?: boolean;
};

/** The short text below a name that says what somebody is doing. */
export const getPlioUserStatusText = ({ status, hideOfflineInactive }: Question): string | undefined => {
  switch (status) {
    case undefined:
    case null:
    case "":
      return undefined;
    case "ROOM":
      return staticTr(t("In Voice Room"));
    case "MATCHING_IN_PROGRESS":
      return staticTr(t("Finding teammate"));
    case "LOBBY":
      return staticTr(t("Online"));
    case "AWAY":
      return staticTr(t("Away"));
    default:
      if (hideOfflineInactive) return "";
      return status === "INACTIVE" ? staticTr(t("Inactive")) : staticTr(t("Offline"));
  }
};
