import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useMemo } from "react";
import { FlatList, ImageBackground, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { nativeAssets } from "@/components/images/nativeAssets";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonRow } from "@/componentsCore/rows/CoreButtonRow";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { compareGroupmatesForSort } from "@/utils/friendOrder";
import { refetchMembership } from "../../refetchMembership";
import { useGroupmatesQuery } from "../../useGroupmatesQuery";
import { useOwnMembershipQuery } from "../../useOwnMembershipQuery";
import { useSelectedMsgsGroup } from "../../useSelectedMsgsGroup";
import { AppUserRow, GroupmateRow } from "./MemberRows";

const GroupButtons = ({ groupId, isAdmin }: { groupId: number; isAdmin: boolean }) => (
  <View style={styles.buttons}>
    {isAdmin && (
      <CoreButtonRow
        variant="cta"
        icon="edit"
        label={staticTr(t("Edit Name & Icon"))}
        onPress={() => navigate("CREATE_GROUP", { editGroupId: groupId })}
      />
    )}
    <CoreButtonRow
      variant="cta"
      icon="invite"
      label={staticTr(t("Add Members"))}
      onPress={() => navigate("ADD_GROUPMATE", { groupId, source: "GROUP_DETAILS_ADD_MEMBERS" })}
    />
  </View>
);

/** The members of the group whose conversation is open. */
export const GroupDetailsScreen = () => {
  const { group } = useSelectedMsgsGroup();
  const groupId = group?.id;
  const { groupmates, refresh, refreshing } = useGroupmatesQuery({ groupId, fetchPolicy: "cache-first" });
  const { membership } = useOwnMembershipQuery({ groupId, fetchPolicy: "cache-first" });
  const sorted = useMemo(() => groupmates.toSorted(compareGroupmatesForSort), [groupmates]);
  const { bottom } = useSafeAreaInsets();

  useFocusEffect(
    useCallback(() => {
      if (groupId) refetchMembership(groupId);
    }, [groupId]),
  );

  return (
    <ImageBackground source={nativeAssets.artMsgScreenBackground} style={styles.screen}>
      <FlatList
        data={sorted}
        keyExtractor={({ userId }) => String(userId)}
        renderItem={({ item }) => <GroupmateRow groupmate={item} />}
        initialNumToRender={10}
        maxToRenderPerBatch={10}
        contentContainerStyle={[styles.list, { paddingBottom: bottom }]}
        refreshControl={
          <RefreshControl
            {...refreshControlProps(() => void refresh().catch(() => undefined), refreshing, 0)}
          />
        }
        ListHeaderComponent={
          <>
            {group?.type === "USER_CREATED" && (
              <GroupButtons groupId={group.id} isAdmin={membership?.status === "ADMIN"} />
            )}
            <AppUserRow status={membership?.status} />
          </>
        }
        ListFooterComponent={
          <CoreButtonRow
            variant="danger"
            icon="leave"
            label={staticTr(t("Leave Group"))}
            onPress={() => navigate("LEAVE_GROUP_CONFIRMATION_POP_UP")}
          />
        }
      />
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight, backgroundColor: palette.plum },
  list: { gap: rel(4) },
  buttons: { gap: rel(4), paddingTop: rel(16), paddingBottom: rel(4) },
});
