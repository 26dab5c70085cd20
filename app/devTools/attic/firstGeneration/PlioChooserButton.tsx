/*
 * Shows a button that opens a modal list of options and reports the id of the pressed one through
 * `onChange`. The choice itself stays with the caller, who passes it back as `chosenId`; the
 * component remembers just whether the list is open and whether an initial opening is still due.
 */
import { useState } from "react";
import { FlatList } from "react-native";
import { PlioText } from "@/components/PlioText";
import { useTypedSelector } from "@/store/useTypedSelector";
import { dynamicTr, msg } from "@/translation/tr";
import type { OrderedMap } from "@/utils/OrderedMap";
import {
  PlioButton,
  type PlioButtonProps,
  type PlioButtonType,
} from "@/components/firstGeneration/buttons/PlioButton";
import { PlioModal, PlioModalHeader } from "./PlioModal";

type PlioChooserButtonProps = {
  placeholder?: string;
  type?: PlioButtonType;
  onChange: (id: number) => void;
  allItems: OrderedMap<number, { id: number; title: string; iconUri?: string }>;
  chosenId?: number | null;
  /** Opens the list once without a press, as soon as no other sheet is open. */
  initialShowChooser?: boolean;
};

export const PlioChooserButton = ({
  placeholder = msg("Choose an option"),
  type = "default",
  onChange,
  allItems,
  chosenId,
  initialShowChooser = false,
}: PlioChooserButtonProps) => {
  const isSheetClosing = useTypedSelector((state) => Boolean(state.actionSheet.animatingCloseForSheet));
  // Taken from the prop at mount only, so a later change of `initialShowChooser` opens nothing.
  const [isWaiting, setIsWaiting] = useState(initialShowChooser);
  const [isOpen, setIsOpen] = useState(false);
  // This runs while rendering. `isWaiting` has to become false together with the opening,
  // otherwise the condition would hold again on the next pass and the render would loop.
  if (isWaiting && !isSheetClosing) {
    setIsWaiting(false);
    setIsOpen(true);
  }

  const chosen = allItems.get(chosenId);
  // The type decides how much of the choice shows: a "badge" takes its icon, a "default" button is
  // dimmed to 0.5 until there is one, and a "helper" keeps the placeholder as its title even after
  // a choice.
  const look = {
    type,
    colorType: type === "helper" ? "primary" : "secondary",
    ...(type === "badge" && { iconUri: chosen?.iconUri, hasDropDown: true }),
    ...(type === "default" && !chosen && { customTextStyle: { opacity: 0.5 } }),
  } as PlioButtonProps;
  return (
    <>
      <PlioButton
        {...look}
        title={dynamicTr(chosen && type !== "helper" ? chosen.title : placeholder)}
        onPress={() => setIsOpen(true)}
      />
      <PlioModal visible={isOpen} onRequestClose={() => setIsOpen(false)}>
        <PlioModalHeader>
          <PlioText type="subheadingBold" align="center">
            {dynamicTr(placeholder)}
          </PlioText>
        </PlioModalHeader>
        <FlatList
          data={allItems.values()}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item: { id, title, iconUri } }) => (
            <PlioButton
              type="stack"
              colorType="secondary"
              id={id}
              title={dynamicTr(title)}
              iconUri={iconUri}
              onPress={() => {
                // A press on an option does not pass through `onRequestClose`, so the list has to
                // be closed here.
                setIsOpen(false);
                onChange(id);
              }}
            />
          )}
        />
      </PlioModal>
    </>
  );
};
