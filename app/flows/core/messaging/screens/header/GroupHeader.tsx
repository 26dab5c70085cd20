/*
 * Draws the tappable header of a group conversation: avatar, name and a small detail line. The
 * detail depends on the group type, being the app's title for external apps and the member count
 * for groups that users created. Other types have no detail line.
 */
import { StyleSheet, View } from "react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import type { GroupFragment } from "@/graphql/documents.generated";
import { navigationRef } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { nameGroup } from "../../nameGroup";
import { HeaderDetail, headerStyles } from "./HeaderDetail";

type GroupHeaderProps = {
  group: GroupFragment;
  /** The other members, without the user. */
  groupmates: readonly unknown[];
  onPress?: () => void;
  disabled?: boolean;
  showMetadata?: boolean;
};

/**
 * Null means no detail line, whereas an app title that is not in the store gives an empty string.
 * The selector runs before the type is tested because hooks must be called in the same order on
 * each render.
 */
const useMetadata = ({ type, appId }: GroupFragment, memberCount: number): string | null => {
  const appTitle = useTypedSelector(({ entities }) => entities.allApps.get(appId)?.title);
  if (type === "EXTERNAL_APP") return skipTr(appTitle ?? "");
  if (type !== "USER_CREATED") return null;
  return staticTr(
    t("{0, plural, one {# member} two {# members} few {# members} many {# members} other {# members}}", {
      0: memberCount,
    }),
  );
};

export const GroupHeader = ({
  group,
  groupmates,
  onPress,
  disabled = false,
  showMetadata = true,
}: GroupHeaderProps) => {
  // The list leaves out the user, so one is added: 4 groupmates show as 5 members.
  const metadata = useMetadata(group, groupmates.length + 1);
  // The route may only be asked for once navigation is ready. On the details screen the arrow is
  // dropped, since a tap has nothing more to show. The route is read during render and not
  // subscribed to.
  const isOnDetails =
    navigationRef.isReady() && String(navigationRef.getCurrentRoute()?.name) === "GROUP_DETAILS";
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      hitSlop={{ top: rel(8), bottom: rel(8) }}
      style={headerStyles.row}
    >
      <CoreGroupAvatar emoji={group.emoji} appId={group.appId} size={rel(32)} />
      <View style={styles.texts}>
        <PlioText type="bodyBold" colorType="light" numberOfLines={1}>
          {nameGroup(group)}
        </PlioText>
        {showMetadata && metadata !== null && <HeaderDetail text={metadata} hasArrow={!isOnDetails} />}
      </View>
    </TouchableOpacity>
  );
};

/**
 * Lets a long name shrink and be cut to one line instead of pushing past the row.
 */
const styles = StyleSheet.create({ texts: { flexShrink: 1 } });
