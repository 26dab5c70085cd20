import base from "./GameEndedOverlay.stories";

export default { ...base, title: "GameEndedOverlay/Loser" };

export * from "./loserContexts";
