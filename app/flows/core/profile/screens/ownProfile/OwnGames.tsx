import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { useRoomChangeGameFlow } from "@/flows/core/room/changeGame";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { staticTr, t } from "@/translation/tr";
import { ProfileGamesList } from "../../ProfileGamesList";
import type { PrivateProfile } from "../../usePrivateProfileQuery";

export const OwnGames = ({ profile }: { profile: PrivateProfile }) => {
  const isInRoom = useIsInRoom();
  const { onChangeGame } = useRoomChangeGameFlow();
  const lists = [
    {
      heading: staticTr(t("Made by me")),
      listType: "developed",
      games: profile.gamesDeveloped,
      source: "CREATE_ROOM_PRIVATE_PROFILE_GAMES_DEVELOPED_SOLO",
    },
    {
      heading: staticTr(t("Most Played")),
      listType: "mostPlayed",
      games: profile.gamesMostPlayed,
      source: "CREATE_ROOM_PRIVATE_PROFILE_GAMES_MOST_PLAYED_SOLO",
    },
    {
      heading: staticTr(t("Recent")),
      listType: "recent",
      games: profile.gamesRecent,
      source: "CREATE_ROOM_PRIVATE_PROFILE_GAMES_RECENT_SOLO",
    },
  ] as const;
  return lists
    .filter(({ games }) => games.length > 0)
    .map(({ heading, ...list }) => (
      <View key={list.listType} style={styles.section}>
        <PlioText type="helperBold" color="white">
          {heading}
        </PlioText>
        <ProfileGamesList
          {...list}
          profileType="private"
          onChangeGame={isInRoom ? onChangeGame : undefined}
        />
      </View>
    ));
};

const styles = StyleSheet.create({ section: { gap: rel(8) } });
