import { useRoute } from "@react-navigation/native";
import { CoreButtonPrimary } from "../buttons/CoreButtonPrimary";
import { ModalView } from "../sheets/ModalView";
import { staticTr, t } from "@/translation/tr";
import { goBack } from "@/routes/navigationService";
import { PlaceholderContent, PlaceholderPage } from "./PlaceholderPage";
import { placeholders, type Placeholder, type PlaceholderName } from "./placeholders";

const usePlaceholder = () => {
  const { picture, line, hasNoHeader }: Placeholder = placeholders[useRoute().name as PlaceholderName];
  const children = hasNoHeader && (
    <CoreButtonPrimary variant="default" label={staticTr(t("Go back"))} onPress={goBack} />
  );
  return { picture, line: staticTr(t(line)), children };
};

/** Stands in for the screen of any route that is still to come. */
export const PlaceholderScreen = () => <PlaceholderPage {...usePlaceholder()} />;

/** The same for a route that shows above another screen. */
export const PlaceholderSheet = () => (
  <ModalView>
    <PlaceholderContent {...usePlaceholder()} />
  </ModalView>
);
