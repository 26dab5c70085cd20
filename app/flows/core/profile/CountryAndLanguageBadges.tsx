/*
 * Shows a country and up to two languages as badges in a wrapping row. The ids are looked up in
 * the reference tables, and an id without an entry gives no badge, so the row can be empty. With
 * readonly set, the badges have no press handlers and the row takes no touches.
 */
import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { countryData } from "@/referenceData/countries/countryData";
import { languageData } from "@/referenceData/spokenLanguages";
import { dynamicTr, skipTr } from "@/translation/tr";

type Id = number | null;

type CountryAndLanguageBadgesProps = {
  align: "left" | "center";
  countryId: Id;
  primaryLanguageId: Id;
  secondaryLanguageId: Id;
} & ({ readonly: true } | { readonly?: false; onCountryPress: () => void; onLanguagePress: () => void });

export const CountryAndLanguageBadges = (props: CountryAndLanguageBadgesProps) => {
  const { align, countryId, primaryLanguageId, secondaryLanguageId } = props;
  // The test is on props itself, because that is what lets TypeScript narrow the union. In the
  // readonly case both handlers are undefined.
  const { onCountryPress, onLanguagePress } = props.readonly ? {} : props;
  const country = countryData[countryId ?? 0];
  // An empty array adds nothing to the result of flatMap. If only the primary id has an entry, the
  // list has one element.
  const languages = [primaryLanguageId, secondaryLanguageId].flatMap((id) => languageData[id ?? 0] ?? []);
  return (
    <View style={[styles.row, align === "center" && styles.centered, props.readonly && styles.readonly]}>
      {country && (
        <CoreButtonBadge
          variant="default"
          label={skipTr(`${country.flag} ${dynamicTr(country.commonName)}`)}
          onPress={onCountryPress}
        />
      )}
      {languages.map(({ id, englishName }) => (
        <CoreButtonBadge
          key={id}
          variant="default"
          label={skipTr(`🗣 ${dynamicTr(englishName)}`)}
          onPress={onLanguagePress}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: rel(8) },
  centered: { justifyContent: "center" },
  readonly: { pointerEvents: "none" },
});
