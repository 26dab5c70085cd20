/*
 * Shows one room in detail: a summary with the possible actions, followed by sections for the
 * people in it. The room is looked up by the id from the route, and getRoomSections turns it into
 * sections whose rows are either a person or a single text about those invited. A type check on
 * the row decides both its key and how it is drawn. The route may also carry the user from whose
 * chat the screen was opened, which is passed on to the rows of people.
 */
import { ImageBackground, SectionList, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { CoreUserListSectionHeader } from "@/componentsCore/rows/CoreUserListSectionHeader";
import type { RoomHistoryFragment } from "@/graphql/documents.generated";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { RoomInfo } from "../RoomInfo";
import { shouldShowPlayAgain } from "../roomLists";
import { useRoomHistoryDetailsQuery } from "../useRoomHistoryDetailsQuery";
import {
  describeInvited,
  getRoomSections,
  isInvitedRow,
  type RoomRow,
  type RoomSection,
} from "./roomSections";
import { RoomUserRow } from "./RoomUserRow";

/**
 * The two buttons are decided separately: rejoining depends only on the room still being open,
 * playing again on shouldShowPlayAgain. It reads the user's id itself, so the screen need not pass
 * it down.
 */
const Summary = ({ room }: { room: RoomHistoryFragment }) => {
  const ownId = useTypedSelector(({ appUser }) => appUser.id);
  const { id: roomId, endedAt } = room;
  return (
    <View style={styles.summary}>
      <RoomInfo room={room} centered />
      {!endedAt && (
        <CoreButtonPrimary
          variant="live"
          icon="game"
          label={staticTr(t("Rejoin"))}
          onPress={() => dispatch(request("room/handleJoinRoom", { roomId, source: "ROOMS_DETAILS" }))}
        />
      )}
      {shouldShowPlayAgain(room, ownId) && (
        <CoreButtonPrimary
          variant="cta"
          icon="game"
          label={staticTr(t("Play Again"))}
          onPress={() => navigate("PLAY_AGAIN_POP_UP", { roomId })}
        />
      )}
    </View>
  );
};

/**
 * SectionList calls this as a plain render function, so it must not use hooks. The invited section
 * gets only space above it, the user's own section gets nothing, and a title appears only over a
 * section that has rows.
 */
const SectionTop = ({ section: { key, data } }: { section: RoomSection }) => {
  if (key === "invited") return <View style={styles.space} />;
  if (key === "you" || data.length === 0) return null;
  return <CoreUserListSectionHeader title={staticTr(t("Roommates"))} />;
};

const Gap = () => <View style={styles.gap} />;

/**
 * The invited row has no id of its own to use, so it gets a fixed key. That key is unique only as
 * long as the sections contain at most one such row.
 */
const keyOf = (row: RoomRow) => (isInvitedRow(row) ? "invited" : String(row.id));

/** The details of an earlier room: who was there, and for how long. */
export const RoomDetailsScreen = () => {
  const { roomId, openedFromUserId } = useParams("ROOM_HISTORY_DETAILS");
  const ownId = useTypedSelector(({ appUser }) => appUser.id);
  // A cached room is shown at once and then updated from the network. The loading view depends on
  // the room being absent, not on a request running, so an update does not hide the content.
  const { room } = useRoomHistoryDetailsQuery({ roomId, fetchPolicy: "cache-and-network" });
  const { bottom } = useSafeAreaInsets();
  return (
    <ImageBackground source={nativeAssets.artRoomsTabBackround} style={styles.screen}>
      <PlioLoadingView loading={!room} isTransparent viewStyle={styles.body}>
        {room && (
          <SectionList
            sections={getRoomSections(room, ownId)}
            keyExtractor={keyOf}
            renderItem={({ item }) =>
              isInvitedRow(item) ? (
                <PlioText type="small" color="veryLightGrey" align="center" customStyle={styles.invited}>
                  {describeInvited(item)}
                </PlioText>
              ) : (
                <RoomUserRow user={item} openedFromUserId={openedFromUserId} />
              )
            }
            renderSectionHeader={SectionTop}
            ItemSeparatorComponent={Gap}
            ListHeaderComponent={<Summary room={room} />}
            stickySectionHeadersEnabled={false}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{ paddingTop: headerHeight, paddingBottom: bottom + rel(8) }}
          />
        )}
      </PlioLoadingView>
    </ImageBackground>
  );
};

/**
 * The list starts below the header through its content padding instead of a margin, so it can
 * scroll behind the header.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  body: { backgroundColor: palette.transparent },
  summary: { gap: rel(24), padding: rel(16) },
  gap: { height: rel(4) },
  space: { height: rel(24) },
  invited: { marginHorizontal: rel(16) },
});
