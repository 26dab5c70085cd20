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
        // A touch on the heading counts, too.
        hitSlop={{ top: rel(28) }}
        onPress={() => navigate("EDIT_ABOUT_ME", {})}
      >
        <PlioText type="helper" color={profile.aboutMe ? "white" : "white50"}>
          {profile.aboutMe
            ? skipTr(profile.aboutMe)
            : staticTr(t("Tell others on {0} a bit about you 😎", { 0: noTr.PLIO }))}{" "}
          <View style={styles.pen}>
            <View style={styles.penIcon}>
              <CoreIcon icon="edit" size={rel(20)} />
            </View>
          </View>
        </PlioText>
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
  /** Takes as much room in the line as a word. The icon in it is higher, but does not make the line higher. */
  pen: { width: rel(20), height: rel(12) },
  penIcon: { position: "absolute", top: rel(-4) },
});
