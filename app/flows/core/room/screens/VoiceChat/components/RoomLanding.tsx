import { Image, StyleSheet } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { NewRoomBackground } from "./NewRoomBackground";

const openGames = () => navigate("ROOM_GAMES");

/** The room before its first game, which anybody in it can choose. */
export const RoomLanding = () => (
  <NewRoomBackground>
    <TouchableOpacity accessibilityRole="button" onPress={openGames} style={styles.button}>
      <Image source={nativeAssets.artCreateRoomTeammate} style={styles.players} />
      <PlioText type="subheadingBold" colorType="light" align="center">
        {staticTr(t("Waiting for you to choose a game"))}
      </PlioText>
    </TouchableOpacity>
  </NewRoomBackground>
);

const styles = StyleSheet.create({
  button: { alignItems: "center", gap: rel(8), marginHorizontal: rel(60), paddingVertical: rel(24) },
  players: { width: rel(144), height: rel(144) },
});
