import base from "./GameEndedOverlay.stories";

export default { ...base, title: "GameEndedOverlay/Winner" };

export * from "./winnerContexts";
