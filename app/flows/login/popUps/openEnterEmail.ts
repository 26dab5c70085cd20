import { isReady, navigate } from "@/routes/navigationService";

/** Does nothing while there is no navigator: `navigate` would wait, and open the screen unexpectedly later. */
export const openEnterEmail = () => {
  if (isReady()) navigate("ENTER_EMAIL");
};
