import { useAtomValue } from "jotai";
import { useCallback, useEffect, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonSetting } from "@/componentsCore/CoreButtonSetting";
import { PlioSwitch } from "@/components/firstGeneration/views/PlioSwitch";
import { useGameSessionId } from "@/roomEngine/readModel/room";
import { useIsCompletedJoiningRoom } from "@/roomEngine/readModel/userState";
import type { RoommateInfo } from "@/roomEngine/userRoom/roommateInfo";
import { staticTr, t } from "@/translation/tr";
import { getAudioModeIcon } from "../../../components/getAudioModeIcon";
import { Roommates } from "../../../components/Roommates/Roommates";
import { useWhileInRoom } from "../../../roomHooks";
import { useLockStatus } from "../../../useLockStatus";
import { useSelectedAudioDevice } from "../../../useSelectedAudioDevice";
import { RoomTopNav } from "./RoomTopNav";
import { RoomTopNavItem } from "./RoomTopNavItem";
import { RoomTopNavTimer } from "./timerPill/RoomTopNavTimer";
import { useRoomHeaderTooltips } from "./useRoomHeaderTooltips";
import { useRoomTopNavCollapsible } from "./useRoomTopNavCollapsible";

type RoomHeaderProps = {
  /** Shown below the bar: the game, for example. */
  content: ReactNode;
  isSelfMuted: boolean;
  isMuteChangeProcessing: boolean;
  onPressMic: () => void;
  onPressInvite: () => void;
  onPressGames: () => void;
  onPressLeave: () => void;
  onPressRestart: () => void;
  onToggleGameMute: () => void;
  onPressAudio: () => void;
  isGameMuted: boolean;
  isLeaveDisabled: boolean;
  roommates: RoommateInfo[];
  isGameRunning: boolean;
  appUserPlayerId: number | null;
  onPressRoommate: (roommateId: number) => void;
  maxRoommateCount: number | null;
  isInitiallyOpen?: boolean;
  otherUsersInRoomOrInvited: boolean;
  gameSelected: boolean;
  disableInvite: boolean;
};

/** Closes the panel when a game starts, so that the user sees the game. */
const useClosingForGame = (collapse: () => void) => {
  const gameSessionId = useGameSessionId();
  useEffect(() => {
    if (gameSessionId) collapse();
  }, [collapse, gameSessionId]);
};

/** Closes the panel before an action that opens something else. */
const useClosingFirst = (collapse: () => void, act: () => void) =>
  useCallback(() => {
    collapse();
    act();
  }, [collapse, act]);

/** The room's controls: a bar that is always there, and a panel with the people and the settings. */
export const RoomHeader = ({
  content,
  isSelfMuted,
  isMuteChangeProcessing,
  isLeaveDisabled,
  isGameMuted,
  onToggleGameMute,
  onPressAudio,
  isInitiallyOpen,
  otherUsersInRoomOrInvited,
  gameSelected,
  disableInvite,
  ...props
}: RoomHeaderProps) => {
  const { state, expand, collapse, toggle } = useRoomTopNavCollapsible({ isInitiallyOpen });
  useClosingForGame(collapse);
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { lockStatus, isUpdatingLockStatus, toggleLockStatus } = useLockStatus();
  const audioDevice = useSelectedAudioDevice();
  const tooltips = useRoomHeaderTooltips({
    muted: useWhileInRoom(useIsCompletedJoiningRoom() ? isSelfMuted : null),
    otherUsersInRoomOrInvited,
    gameSelected,
    headerCollapsed: state === "collapsed",
  });

  const onPressMic = useClosingFirst(collapse, props.onPressMic);
  const onPressInvite = useClosingFirst(collapse, props.onPressInvite);
  const onPressGames = useClosingFirst(collapse, props.onPressGames);
  const onPressLeave = useClosingFirst(collapse, props.onPressLeave);
  const onPressRestart = useClosingFirst(collapse, props.onPressRestart);

  const isLocked = lockStatus === "LOCKED";
  const isLockDisabled = isUpdatingLockStatus || disableInvite;

  const menu = (
    <>
      <RoomTopNavItem
        iconName={isSelfMuted ? "micOff" : "micOn"}
        disabled={isMuteChangeProcessing}
        onPress={onPressMic}
        tooltip={tooltips.mute}
      />
      <RoomTopNavItem iconName="friends" onPress={onPressInvite} tooltip={tooltips.invite} />
      <RoomTopNavTimer isCollapsed={state === "collapsed"} onPress={toggle} />
      <RoomTopNavItem iconName="games" onPress={onPressGames} tooltip={tooltips.games} />
      <RoomTopNavItem iconName="leave" disabled={isLeaveDisabled} onPress={onPressLeave} />
    </>
  );

  const expandedMenu = (
    <View style={isLandscape ? styles.panelLandscape : styles.panel}>
      <Roommates
        roommates={props.roommates}
        onPressRoommate={props.onPressRoommate}
        onInvitePress={onPressInvite}
        appUserPlayerId={props.appUserPlayerId}
        isGameRunning={props.isGameRunning}
        isSelfMuted={isSelfMuted}
        maxRoommateCount={props.maxRoommateCount}
      />
      <View style={styles.row}>
        <CoreButtonSetting
          icon="restart"
          label={staticTr(t("Restart Game"))}
          disabled={!props.isGameRunning}
          onPress={onPressRestart}
        />
        <CoreButtonSetting
          icon={<PlioSwitch value={!isGameMuted} onChange={onToggleGameMute} />}
          label={staticTr(t("Game Sounds"))}
          isOn={!isGameMuted}
          onPress={onToggleGameMute}
        />
      </View>
      <View style={styles.row}>
        <CoreButtonSetting
          icon={
            <PlioSwitch
              value={!isLocked}
              onChange={toggleLockStatus}
              disabled={isLockDisabled}
              circleImage={isLocked ? nativeAssets.iconLock : nativeAssets.iconUnlock}
            />
          }
          label={staticTr(t("Unlock Room?"))}
          isOn={!isLocked}
          disabled={isLockDisabled}
          onPress={toggleLockStatus}
        />
        <CoreButtonSetting
          icon={getAudioModeIcon(audioDevice?.type)}
          label={staticTr(t("Audio: {0}", { 0: audioDevice?.displayName ?? t("Speaker") }))}
          onPress={onPressAudio}
        />
      </View>
    </View>
  );

  return (
    <RoomTopNav
      menu={menu}
      expandedMenu={expandedMenu}
      content={content}
      state={state}
      collapse={collapse}
      expand={expand}
    />
  );
};

const styles = StyleSheet.create({
  panel: { gap: rel(16) },
  panelLandscape: { gap: rel(8) },
  row: { flexDirection: "row", gap: rel(16) },
});
