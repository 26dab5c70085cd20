import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { GamePreview } from "@/componentsCore/GamePreview";
import { CoreTooltip } from "@/componentsCore/sheets/CoreTooltip";
import { staticTr, t } from "@/translation/tr";

const translateSubtitles = () => [
  staticTr(t("Wake them up!")),
  staticTr(t("Keep your friends close")),
  staticTr(t("Hey, where is everybody?")),
  staticTr(t("Where’s Waldo?")),
  staticTr(t("More the merrier")),
  staticTr(t("Ready Player 2?")),
];

type RoomWaitingStatusProps = {
  previewImgUrl?: string | null;
  title?: string | null;
  minPlayers?: number | null;
};

/** For a game that needs more players than are in the room. */
export const RoomWaitingStatus = ({ previewImgUrl, title, minPlayers }: RoomWaitingStatusProps) => {
  const [subtitles] = useState(translateSubtitles);
  return (
    <View style={styles.content}>
      <GamePreview
        previewImgUrl={previewImgUrl}
        title={staticTr(t("Waiting for players..."))}
        subtitles={subtitles}
      />
      {Boolean(title && minPlayers) && (
        <View style={styles.hint}>
          <CoreTooltip
            text={`${staticTr(
              t("You need at least {minPlayers} players to play {title}. Invite friends or change the game", {
                minPlayers: minPlayers ?? "",
                title: title ?? "",
              }),
            )}\u00a0👆`}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1 },
  hint: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
