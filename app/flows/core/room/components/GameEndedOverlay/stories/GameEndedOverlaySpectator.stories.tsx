import base from "./GameEndedOverlay.stories";

export default { ...base, title: "GameEndedOverlay/Spectator" };

export * from "./spectatorContexts";
