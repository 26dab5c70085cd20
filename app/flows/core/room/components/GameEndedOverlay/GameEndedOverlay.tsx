import { useAtomValue } from "jotai";
import { useState } from "react";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import type { GameEndedOverlayProps } from "@/gameHost/HostedGame";
import { staticTr, t } from "@/translation/tr";
import { BottomBar } from "./BottomBar";
import { CollapsingCard } from "./CollapsingCard";
import { content } from "./content";
import { EndIcon } from "./EndIcon";
import { GameEndedCard } from "./GameEndedCard";
import { useGameEndedContent } from "./useGameEndedContent";

/** Shows the result and a button for another round, on a card that collapses to a bar so that the game can be seen. */
export const GameEndedOverlay = ({
  context,
  myPlayerId,
  onRestartPress,
  onGamesPress,
}: GameEndedOverlayProps) => {
  const described = useGameEndedContent(context, myPlayerId, content);
  const { background, icon, title, titleMinimized, restartDisabled } = described;
  const [isCollapsed, setIsCollapsed] = useState(described.collapsedInitially);
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const toggle = () => setIsCollapsed(!isCollapsed);
  return (
    <>
      <BottomBar
        background={background}
        icon={<EndIcon icon={icon} size={rel(32)} avatarSize={rel(24)} />}
        text={titleMinimized ?? title}
        onPress={toggle}
        onGamesPress={onGamesPress}
      >
        <CoreButtonIcon
          variant="dark"
          icon="restart"
          accessibilityLabel={staticTr(t("Restart"))}
          disabled={restartDisabled}
          onPress={onRestartPress}
        />
      </BottomBar>
      <CollapsingCard background={background} isCollapsed={isCollapsed} isLandscape={isLandscape}>
        <GameEndedCard
          described={described}
          myPlayerId={myPlayerId}
          isLandscape={isLandscape}
          onCollapsePress={toggle}
          onRestartPress={onRestartPress}
          onGamesPress={onGamesPress}
        />
      </CollapsingCard>
    </>
  );
};
