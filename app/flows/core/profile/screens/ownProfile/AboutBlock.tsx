import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { navigate } from "@/routes/navigationService";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { CountryAndLanguageBadges } from "../../CountryAndLanguageBadges";
import type { PrivateProfile } from "../../usePrivateProfileQuery";

export const AboutBlock = ({ profile }: { profile: PrivateProfile }) => (
  <View style={styles.block}>
    <PlioText type="helperBold" color="white">
      {staticTr(t("About Me"))}
    </PlioText>
    <View style={styles.group}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => navigate("EDIT_ABOUT_ME", {})}
        style={styles.text}
      >
        <PlioText type="helper" color={profile.aboutMe ? "white" : "white50"} customStyle={styles.words}>
          {profile.aboutMe
            ? skipTr(profile.aboutMe)
            : staticTr(t("Tell others on {0} a bit about you 😎", { 0: noTr.PLIO }))}
        </PlioText>
        <CoreIcon icon="edit" size={rel(20)} />
      </TouchableOpacity>
      <CountryAndLanguageBadges
        align="left"
        countryId={profile.countryId}
        primaryLanguageId={profile.primaryLanguageId}
        secondaryLanguageId={profile.secondaryLanguageId}
        onCountryPress={() => navigate("CHANGE_COUNTRY", {})}
        onLanguagePress={() => navigate("CHANGE_LANGUAGES", {})}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: rel(4) },
  group: { gap: rel(16) },
  text: { flexDirection: "row", alignItems: "flex-start", gap: rel(4) },
  words: { flexShrink: 1 },
});
