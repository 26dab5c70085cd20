import base from "./GameEndedOverlay.stories";

export default { ...base, title: "GameEndedOverlay/Ranked" };

export * from "./rankedContexts";
