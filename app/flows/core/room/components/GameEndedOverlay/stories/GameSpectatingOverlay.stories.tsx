import { GameSpectatingOverlay } from "../GameSpectatingOverlay";
import { GameDecorator } from "./GameDecorator";

export default {
  title: "GameSpectatingOverlay",
  component: GameSpectatingOverlay,
  decorators: [GameDecorator],
  argTypes: { onGamesPress: { action: "onGamesPress" } },
};

export const spectator = {};
