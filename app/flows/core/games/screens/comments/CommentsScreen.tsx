/*
 * Lays the comment list and the input below it over a full-screen background. The two share no
 * state here: both get the `gameId` of the route, and the list takes no callback from the input.
 */
import { ImageBackground, StyleSheet } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { useParams } from "@/routes/useParams";
import { GameCommentInput } from "./GameCommentInput";
import { GameCommentList } from "./GameCommentList";

export const CommentsScreen = () => {
  const { gameId } = useParams("COMMENTS");
  return (
    <ImageBackground source={nativeAssets.artCommentsScreenBackround} style={styles.screen}>
      <GameCommentList gameId={gameId} />
      <GameCommentInput gameId={gameId} />
    </ImageBackground>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.plum } });
