import base from "./GameEndedOverlay.stories";

export default { ...base, title: "GameEndedOverlay/Tie" };

export * from "./tieContexts";
