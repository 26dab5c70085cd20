export const soundFiles: Record<"GemWin" | "JoinedCall" | "LeftCall" | "Reconnecting", number> = {
  GemWin: require("../../../assets/sounds/GemWin.wav"),
  JoinedCall: require("../../../assets/sounds/JoinedCall.wav"),
  LeftCall: require("../../../assets/sounds/LeftCall.wav"),
  Reconnecting: require("../../../assets/sounds/Reconnecting.wav"),
};
