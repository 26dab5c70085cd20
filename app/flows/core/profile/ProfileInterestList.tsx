/*
 * Turns interest ids into a row of chips in the order of the ids. The choices of the signed-in
 * user are loaded beside them, and a chip is disabled if that user already has the interest. With
 * readOnly, no chip reacts to a press.
 */
import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { getInterestData } from "./interestData";
import { ProfileBadgeList } from "./ProfileBadgeList";
import { useChosenInterestsQuery } from "./useChosenInterestsQuery";

type ProfileInterestListProps = { interestIds: number[]; readOnly: boolean };

/** What somebody else is into. A press offers to share the interest. */
export const ProfileInterestList = ({ interestIds, readOnly }: ProfileInterestListProps) => {
  // This is the user of the app and not the owner of the shown ids. The set below therefore tells
  // what the viewer already has.
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { chosenInterestIdSet } = useChosenInterestsQuery({ userId, fetchPolicy: "cache-first" });
  // Fetched at each render, so the texts follow the language of that moment. An id without an
  // entry gets no chip: while the catalogue has 16 but not 17, [16, 17] shows only "Board Games".
  const { byId } = getInterestData();
  return (
    <ProfileBadgeList>
      {interestIds
        .flatMap((id) => byId[id] ?? [])
        .map(({ id, finalText }) => (
          <TouchableOpacity
            key={id}
            disabled={readOnly || chosenInterestIdSet.has(id)}
            onPress={() => navigate("ADD_INTEREST_FROM_OTHER_PROFILE_POP_UP", { interestId: id })}
            style={styles.chip}
          >
            <PlioText type="microBold" colorType="dark" numberOfLines={1}>
              {finalText}
            </PlioText>
          </TouchableOpacity>
        ))}
    </ProfileBadgeList>
  );
};

const styles = StyleSheet.create({
  chip: {
    height: rel(26),
    justifyContent: "center",
    paddingHorizontal: rel(8),
    borderRadius: rel(8),
    backgroundColor: palette.mauve,
  },
});
