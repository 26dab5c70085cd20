/*
 * Passes the params of the GAME_SHARE route to the share view as props.
 */
import { useParams } from "@/routes/useParams";
import { GameShare } from "../../share/GameShare";

export const GameShareScreen = () => <GameShare {...useParams("GAME_SHARE")} />;
