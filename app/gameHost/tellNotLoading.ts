import { createAlert } from "@/alerts/createAlert";
import { staticTr, t } from "@/translation/tr";

export const tellNotLoading = () => {
  createAlert({
    mode: "ERR",
    body: staticTr(t("The game is not loading. You can play another game instead 😄")),
  });
};
