import { isReady, navigate } from "@/routes/navigationService";

/** Now or never: it would come as a surprise after a wait for the navigator. */
export const openEnterEmail = () => {
  if (isReady()) navigate("ENTER_EMAIL");
};
