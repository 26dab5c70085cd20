/*
 * Shows interests as coloured chips, sorted by category and text. Whether the profile is the
 * user's own decides where a press leads, whether interests already chosen are disabled, and
 * whether a button for adding more follows the chips.
 */
import { useMemo } from "react";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { ProfileBadgeList } from "../ProfileBadgeList";
import { getInterestData, sortInterests } from "./interestData";
import { ProfileInterestListItem } from "./ProfileInterestListItem";
import { useChosenInterestsQuery } from "./useChosenInterestsQuery";

type ProfileInterestListProps = {
  /**
   * Null is treated like an empty list.
   */
  interestIds: number[] | null;
  isOwnProfile?: boolean;
  readOnly?: boolean;
};

/** On the user's own profile, a press leads to the choice of interests. On others, it offers to add the interest. */
export const ProfileInterestList = ({
  interestIds,
  isOwnProfile = false,
  readOnly = false,
}: ProfileInterestListProps) => {
  // The viewer's id, also on the profile of somebody else. The set of choices is used there to
  // disable chips that the viewer already has.
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { chosenInterestIdSet } = useChosenInterestsQuery({ userId, fetchPolicy: "cache-first" });
  // Ids without an entry in the catalogue are dropped before sorting. The label of the add button
  // counts what is left, so a list of unknown ids only still says "Add your interests!".
  const interests = useMemo(() => {
    const { byId } = getInterestData();
    return (interestIds ?? []).flatMap((id) => byId[id] ?? []).toSorted(sortInterests);
  }, [interestIds]);

  // On the user's own profile, the pressed interest is passed on as the one to focus. The add
  // button opens the same screen with null, as no interest was pressed.
  const open = (interestId: number) => {
    if (isOwnProfile) navigate("CHOOSE_INTERESTS", { focusInterestId: interestId });
    else navigate("ADD_INTEREST_FROM_OTHER_PROFILE_POP_UP", { interestId });
  };

  return (
    <ProfileBadgeList>
      {interests.map(({ id, finalText, category }) => (
        <ProfileInterestListItem
          key={id}
          text={finalText}
          category={category}
          disabled={readOnly || (!isOwnProfile && chosenInterestIdSet.has(id))}
          onPress={() => open(id)}
        />
      ))}
      {isOwnProfile && (
        <CoreButtonBadge
          variant="cta"
          label={interests.length > 0 ? staticTr(t("+ add more")) : staticTr(t("Add your interests!"))}
          onPress={() => navigate("CHOOSE_INTERESTS", { focusInterestId: null })}
        />
      )}
    </ProfileBadgeList>
  );
};
