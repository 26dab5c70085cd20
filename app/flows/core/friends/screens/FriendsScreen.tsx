import { PlaceholderPage } from "@/componentsCore/placeholder/PlaceholderPage";
import { staticTr, t } from "@/translation/tr";

/** The list is not there yet. */
export const FriendsScreen = () => (
  <PlaceholderPage
    picture="artNoFriendsYetIcon"
    line={staticTr(t("The people you like to play with will be here, one tap away."))}
  />
);
