import { useRoute, type RouteProp } from "@react-navigation/native";
import type { RootStackParams } from "@/routes/routes";
import { GameShare } from "../../share/GameShare";

export const GameShareScreen = () => (
  <GameShare {...useRoute<RouteProp<RootStackParams, "GAME_SHARE">>().params} />
);
