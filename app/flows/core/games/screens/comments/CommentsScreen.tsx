import { useRoute, type RouteProp } from "@react-navigation/native";
import { ImageBackground, StyleSheet } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import type { RootStackParams } from "@/routes/routes";
import { GameCommentInput } from "./GameCommentInput";
import { GameCommentList } from "./GameCommentList";

export const CommentsScreen = () => {
  const { gameId } = useRoute<RouteProp<RootStackParams, "COMMENTS">>().params;
  return (
    <ImageBackground source={nativeAssets.artCommentsScreenBackround} style={styles.screen}>
      <GameCommentList gameId={gameId} />
      <GameCommentInput gameId={gameId} />
    </ImageBackground>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.plum } });
