import { GameEndedOverlay } from "../GameEndedOverlay";
import { GameDecorator } from "./GameDecorator";

export default {
  title: "GameEndedOverlay",
  component: GameEndedOverlay,
  decorators: [GameDecorator],
  argTypes: {
    onRestartPress: { action: "onRestartPress" },
    onGamesPress: { action: "onGamesPress" },
  },
};

export * from "./optionSetContexts";
