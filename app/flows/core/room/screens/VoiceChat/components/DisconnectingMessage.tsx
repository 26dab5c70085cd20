import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";

export const DisconnectingMessage = () => (
  <View style={styles.content}>
    <Image source={nativeAssets.iconLeaveTitleImage} resizeMode="contain" style={styles.picture} />
    <PlioText type="bodyBold" colorType="light" align="center">
      {staticTr(t("Disconnecting…"))}
    </PlioText>
  </View>
);

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: "center", justifyContent: "center", gap: rel(8) },
  picture: { width: wp(30), height: wp(30) },
});
