import type { IconName } from "@/components/icons/icons";

const icons = {
  BLUETOOTH: "bluetooth",
  EARPIECE: "phoneSound",
  HEADPHONES: "headphonesWired",
  SPEAKER: "soundOn",
} satisfies Record<string, IconName>;

const isDeviceType = (type: string): type is keyof typeof icons => Object.hasOwn(icons, type);

export const getAudioModeIcon = (type?: string | null): IconName =>
  type && isDeviceType(type) ? icons[type] : "soundOn";
