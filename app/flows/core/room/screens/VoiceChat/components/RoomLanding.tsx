import { StyleSheet } from "react-native";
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
      <PlioText type="subheadingBold" colorType="light" align="center">
        {staticTr(t("Waiting for you to choose a game"))}
      </PlioText>
    </TouchableOpacity>
  </NewRoomBackground>
);

const styles = StyleSheet.create({ button: { marginHorizontal: rel(60), paddingVertical: rel(24) } });
