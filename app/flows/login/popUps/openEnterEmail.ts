import { isReady, navigate } from "@/routes/navigationService";

/** Not while the navigator is still starting: the screen would come as a surprise later. */
export const openEnterEmail = () => {
  if (isReady()) navigate("ENTER_EMAIL");
};
