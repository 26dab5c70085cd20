import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { localizeNumber } from "@/translation/numbers";
import { skipTr } from "@/translation/tr";

export const gemsClaimWidth = rel(198);
export const gemsClaimHeight = rel(140);

export const GemsClaim = ({ gems }: { gems: number }) => (
  <View>
    <Image source={nativeAssets.artGemsClaim} style={styles.art} />
    <View style={styles.line}>
      <View style={styles.label}>
        <PlioText type="headingBold" color="white">
          {skipTr(`+${localizeNumber(String(gems))}`)}
        </PlioText>
      </View>
    </View>
  </View>
);

const LABEL_HEIGHT = rel(36);

const styles = StyleSheet.create({
  art: { width: gemsClaimWidth, height: gemsClaimHeight },
  line: { position: "absolute", bottom: rel(18), left: 0, right: 0, alignItems: "center" },
  label: {
    height: LABEL_HEIGHT,
    justifyContent: "center",
    paddingHorizontal: rel(16),
    borderRadius: LABEL_HEIGHT / 2,
    backgroundColor: palette.nightfall80,
  },
});
