import { StyleSheet, View } from "react-native";
import { BaseScreen } from "@/componentsCore/BaseScreen";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { Graphic, type GraphicName } from "@/components/icons/Graphic";
import { Headline } from "../Headline";

type NoticeScreenProps = {
  title: string;
  text: string;
  picture: GraphicName;
  buttonLabel: string;
  onPress: () => void;
};

/** Says why the sign-in cannot continue, with a single button that leads on. */
export const NoticeScreen = ({ title, text, picture, buttonLabel, onPress }: NoticeScreenProps) => (
  <BaseScreen>
    <View style={styles.screen}>
      <View style={styles.notice}>
        <Headline title={title} text={text} />
        <Graphic name={picture} style={styles.picture} />
      </View>
      <CoreButtonPrimary variant="cta" label={buttonLabel} onPress={onPress} />
    </View>
  </BaseScreen>
);

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: rel(24), paddingHorizontal: rel(24) },
  notice: { flex: 1, alignItems: "center", justifyContent: "center", gap: rel(16), paddingBottom: rel(16) },
  // On a small phone the picture shrinks, and not the texts.
  picture: { flexShrink: 1 },
});
