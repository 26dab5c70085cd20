import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { staticTr, t } from "@/translation/tr";
import { NewRoomBackground } from "./NewRoomBackground";

/** The room before its first game. */
export const RoomLanding = () => (
  <NewRoomBackground>
    <PlioText type="subheadingBold" colorType="light" align="center" customStyle={styles.text}>
      {staticTr(t("Waiting for you to choose a game"))}
    </PlioText>
  </NewRoomBackground>
);

const styles = StyleSheet.create({ text: { marginHorizontal: rel(60) } });
