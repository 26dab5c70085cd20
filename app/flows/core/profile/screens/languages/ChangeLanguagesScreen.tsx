/*
 * Shows the user's one or two languages and lets them be changed. Each language is a button that
 * opens the chooser for its `type`; a second one is added by way of a warning pop-up, whose
 * callback leads to the same chooser. Removing the second language is dispatched right here. The
 * screen holds no choice of its own: languages and saving state come from hooks and the store, so
 * it redraws when they change.
 */
import { useCallback, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { languageData } from "@/referenceData/spokenLanguages";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { dynamicTr, staticTr, t } from "@/translation/tr";
import { confirmSecondaryLanguageCallback } from "../../languages/confirmSecondaryLanguageCallback";
import { useChosenLanguages } from "../../languages/useChosenLanguages";

/**
 * `type` goes on to the chooser and tells it which of the two languages the pick is for. The name
 * is looked up in the app's own data first, then in the store, and "?" is left if neither has the
 * id.
 */
const LanguageButton = ({ id, type }: { id: number; type: "primary" | "secondary" }) => {
  const topLanguage = useTypedSelector(({ entities }) => entities.languages.get(id));
  // The server may know more languages than this version of the app.
  const name = languageData[id]?.englishName ?? topLanguage?.englishName ?? "?";
  return (
    <CoreButtonPrimary
      variant="cta"
      label={dynamicTr(name)}
      onPress={() => navigate("CHOOSE_LANGUAGE", { type })}
    />
  );
};

export const ChangeLanguagesScreen = () => {
  const { primary, secondary } = useChosenLanguages();
  const isSaving = useTypedSelector(({ appUser }) => appUser.isSavingLanguages);
  // The pop-up's route params get only this id, because React Navigation expects params that can
  // be serialised, which a function cannot. The empty dependency list keeps the callback the same
  // on every render.
  const callbackId = confirmSecondaryLanguageCallback.useSetCallback(
    useCallback(() => navigate("CHOOSE_LANGUAGE", { type: "secondary" }), []),
  );
  // Asks for the languages once, when the screen mounts. The buttons subscribe to the store's
  // entries, so a name that was "?" is replaced when its language arrives.
  useEffect(() => {
    dispatch(request("FETCH_LANGUAGES"));
  }, []);

  // The request carries both languages, so the primary one is sent again unchanged, and null
  // stands for no second one. Without a primary language nothing is sent.
  const removeSecond = () => {
    if (primary)
      dispatch(
        request("UPDATE_LANGUAGE_PREFERENCES", { primaryLanguageId: primary, secondaryLanguageId: null }),
      );
  };

  // The second half shows one of two states: the second language with a button to remove it, or a
  // button to add one. The loading view covers both while a change is being saved.
  return (
    <PlioLoadingView dark isTransparent loading={isSaving}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <View style={styles.words}>
          <PlioText type="subheadingBold" color="white" align="center">
            {staticTr(t("What language do you speak?"))}
          </PlioText>
          <PlioText type="body" color="white" align="center">
            {staticTr(t("We’ll find you teammates who speak your language."))}
          </PlioText>
        </View>
        <View style={styles.buttons}>
          {primary && <LanguageButton id={primary} type="primary" />}
          {secondary ? (
            <>
              <LanguageButton id={secondary} type="secondary" />
              <CoreButtonHelper
                variant="default"
                label={staticTr(t("Remove second language"))}
                onPress={removeSecond}
              />
            </>
          ) : (
            <CoreButtonHelper
              variant="default"
              label={staticTr(t("Add second language"))}
              onPress={() => navigate("SECONDARY_LANGUAGE_WARNING_POP_UP", { callbackId })}
            />
          )}
        </View>
      </ScrollView>
    </PlioLoadingView>
  );
};

/**
 * `flexGrow` lets short content fill the screen and sit in its middle, while longer content can
 * still scroll. The equal padding above and below keeps that middle in place.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    justifyContent: "center",
    gap: rel(24),
    paddingTop: headerHeight,
    paddingHorizontal: rel(24),
    paddingBottom: headerHeight,
  },
  words: { gap: rel(8) },
  buttons: { gap: rel(16) },
});
