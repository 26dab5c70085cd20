/** Made by `npm run stories`. A file runs when it is first read. */
export const storyFiles = {
  "./components/PlioLlamaView.stories.tsx": () => require("@/components/PlioLlamaView.stories"),
  "./componentsCore/CoreAlert.stories.tsx": () => require("@/componentsCore/CoreAlert.stories"),
  "./componentsCore/CoreButtonBadge.stories.tsx": () => require("@/componentsCore/CoreButtonBadge.stories"),
  "./componentsCore/CoreButtonHelper.stories.tsx": () => require("@/componentsCore/CoreButtonHelper.stories"),
  "./componentsCore/CoreButtonIcon.stories.tsx": () => require("@/componentsCore/CoreButtonIcon.stories"),
  "./componentsCore/CoreButtonPrimary.stories.tsx": () =>
    require("@/componentsCore/CoreButtonPrimary.stories"),
  "./componentsCore/CoreButtonRow.stories.tsx": () => require("@/componentsCore/CoreButtonRow.stories"),
  "./componentsCore/CoreButtonSetting.stories.tsx": () =>
    require("@/componentsCore/CoreButtonSetting.stories"),
  "./componentsCore/CoreDatePicker/CoreDatePicker.stories.tsx": () =>
    require("@/componentsCore/CoreDatePicker/CoreDatePicker.stories"),
  "./componentsCore/CoreIcon.stories.tsx": () => require("@/componentsCore/CoreIcon.stories"),
  "./componentsCore/CoreInput.stories.tsx": () => require("@/componentsCore/CoreInput.stories"),
  "./componentsCore/CoreNavIcon/CoreNavIcon.stories.tsx": () =>
    require("@/componentsCore/CoreNavIcon/CoreNavIcon.stories"),
  "./componentsCore/CorePopUp.stories.tsx": () => require("@/componentsCore/CorePopUp.stories"),
  "./flows/core/friends/screens/Friends/components/ThreeInvitesChallengeBanner.stories.tsx": () =>
    require("@/flows/core/friends/screens/Friends/components/ThreeInvitesChallengeBanner.stories"),
  "./flows/core/room/components/AvatarWithStatus/AvatarWithStatus.stories.tsx": () =>
    require("@/flows/core/room/components/AvatarWithStatus/AvatarWithStatus.stories"),
  "./flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlay.stories.tsx": () =>
    require("@/flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlay.stories"),
  "./flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayLoser.stories.tsx": () =>
    require("@/flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayLoser.stories"),
  "./flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayRanked.stories.tsx": () =>
    require("@/flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayRanked.stories"),
  "./flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlaySpectator.stories.tsx": () =>
    require("@/flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlaySpectator.stories"),
  "./flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayTie.stories.tsx": () =>
    require("@/flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayTie.stories"),
  "./flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayWinner.stories.tsx": () =>
    require("@/flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayWinner.stories"),
  "./flows/core/room/components/GameEndedOverlay/stories/GameSpectatingOverlay.stories.tsx": () =>
    require("@/flows/core/room/components/GameEndedOverlay/stories/GameSpectatingOverlay.stories"),
  "./flows/core/room/screens/VoiceChat/VoiceChat.stories.tsx": () =>
    require("@/flows/core/room/screens/VoiceChat/VoiceChat.stories"),
  "./flows/core/room/screens/VoiceChat/components/JoiningOverlay.stories.tsx": () =>
    require("@/flows/core/room/screens/VoiceChat/components/JoiningOverlay.stories"),
};
