/** The sounds as they ship. */
export const soundFiles: Record<"GemWin" | "JoinedCall" | "LeftCall" | "Reconnecting", number> = {
  GemWin: require("./soundFiles/GemWin.wav"),
  JoinedCall: require("./soundFiles/JoinedCall.wav"),
  LeftCall: require("./soundFiles/LeftCall.wav"),
  Reconnecting: require("./soundFiles/Reconnecting.wav"),
};
