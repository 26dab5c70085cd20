import { useNavigation } from "@react-navigation/native";
import { useLayoutEffect } from "react";
import { PlaceholderPage } from "@/componentsCore/placeholder/PlaceholderPage";
import { staticTr, t } from "@/translation/tr";

/** The catalogue is not there yet. */
export const GamesScreen = () => {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ headerTitle: staticTr(t("Games")) }), [navigation]);
  return (
    <PlaceholderPage
      picture="artPopupImagesTrophy"
      line={staticTr(t("Here you will find every game to play with your friends."))}
    />
  );
};
