/*
 * Lets the user pick a country call code from a modal list. The caller owns the code and hands it
 * in as `extension`; from it the matching country is looked up for the flag on the button. A press
 * on a row closes the list and then reports the new code, and the caller is told when the list
 * opens and when it starts to close.
 */
import { useMemo, useState } from "react";
import { FlatList, StyleSheet } from "react-native";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { PlioText } from "@/components/PlioText";
import { theme } from "@/components/tokens/theme";
import { countryList } from "@/referenceData/countries/countryList";
import { dynamicTr, skipTr, staticTr, t } from "@/translation/tr";
import { hp, wp } from "@/utils/screenPercentages";
import { PlioBaseButton } from "@/components/firstGeneration/buttons/PlioBaseButton";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { PlioModal, PlioModalHeader } from "./PlioModal";

type PlioCountryPickerProps = {
  onChange: (choice: { extension: string }) => void;
  /** The call code, without the plus. */
  extension: string;
  onShown?: () => void;
  onHidden?: () => void;
};

export const PlioCountryPicker = ({ onChange, extension, onShown, onHidden }: PlioCountryPickerProps) => {
  const [isOpen, setIsOpen] = useState(false);
  // Sorted by translated name, once per mount: names translated differently later would keep the
  // old order until the picker is mounted again.
  const countries = useMemo(() => countryList.sortBy(({ name }) => dynamicTr(name)).values(), []);
  // Countries that share a call code cannot be told apart here, so the first one in `countryList`
  // gives the flag. A code that matches none leaves the flag out, and the button shows just the
  // plus and the code.
  const chosen = countryList.find((country) => country.extension === extension);

  const open = () => {
    setIsOpen(true);
    onShown?.();
  };
  // Used for dismissing and for choosing alike, so `onHidden` follows both. It runs as the closing
  // begins, not after the animation.
  const close = () => {
    setIsOpen(false);
    onHidden?.();
  };

  return (
    <>
      <PlioButton
        type="badge"
        hasDropDown
        title={skipTr(`${chosen?.flag ?? ""} +${extension}`)}
        onPress={open}
      />
      <PlioModal visible={isOpen} onRequestClose={close}>
        <PlioModalHeader>
          <PlioText type="subheadingBold" align="center">
            {staticTr(t("Choose Country"))}
          </PlioText>
        </PlioModalHeader>
        <FlatList
          data={countries}
          keyExtractor={({ id }) => String(id)}
          keyboardShouldPersistTaps="handled"
          removeClippedSubviews={canUseRemoveClippedSubviews}
          renderItem={({ item: country }) => (
            <PlioBaseButton
              style={styles.row}
              onPress={() => {
                // `onHidden` therefore runs before `onChange`, while the caller still has the old
                // code.
                close();
                onChange({ extension: country.extension });
              }}
            >
              <PlioText>
                {`${country.flag || "🏁"}   ${dynamicTr(country.name)}   (+${country.extension})`}
              </PlioText>
            </PlioBaseButton>
          )}
        />
      </PlioModal>
    </>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    justifyContent: "flex-start",
    paddingVertical: hp(2),
    paddingHorizontal: wp(10),
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.subtleBorder,
  },
});
