import { PlaceholderPage } from "@/componentsCore/placeholder/PlaceholderPage";
import { staticTr, t } from "@/translation/tr";

/** The lists of rooms are not there yet. */
export const RoomsScreen = () => (
  <PlaceholderPage
    picture="artNoRooms"
    line={staticTr(t("Your friends’ rooms will show up here, ready to join."))}
  />
);
