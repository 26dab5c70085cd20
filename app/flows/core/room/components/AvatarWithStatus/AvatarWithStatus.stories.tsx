import { useEffect, useState } from "react";
import type { RoommateConnectionStatus } from "@/roomEngine/roommate/connectionStatus";
import { AvatarWithStatus } from "./AvatarWithStatus";

export default { title: "room/AvatarWithStatus" };

const avatar = [338, 106, 333, 672, 340, 365, 354, 267, 580, 565, 495, 473];

const statuses: RoommateConnectionStatus[] = ["CONNECTED", "RECONNECTING", "USER_ENDED"];

const isHeads = () => Math.random() > 0.5;

const AvatarWithAlternatingStatus = () => {
  const [status, setStatus] = useState<RoommateConnectionStatus>("CONNECTED");
  const [muted, setMuted] = useState(false);

  useEffect(() => {
    const others = statuses.filter((other) => other !== status);
    const timer = setTimeout(() => setStatus(others[isHeads() ? 0 : 1]!), 3500);
    return () => clearTimeout(timer);
  }, [status]);

  useEffect(() => {
    const timer = setInterval(() => setMuted(isHeads()), 2000);
    return () => clearInterval(timer);
  }, []);

  return <AvatarWithStatus connectionStatus={status} muted={muted} avatar={avatar} />;
};

export const Alternating = { render: () => <AvatarWithAlternatingStatus /> };

export const Connected = {
  render: () => <AvatarWithStatus connectionStatus="CONNECTED" avatar={avatar} muted />,
};

export const Connecting = {
  render: () => <AvatarWithStatus connectionStatus="CONNECTING" avatar={avatar} />,
};

export const Ended = {
  name: "ended",
  render: () => <AvatarWithStatus connectionStatus="USER_ENDED" avatar={avatar} />,
};

export const Reconnecting = {
  name: "reconnecting",
  render: () => <AvatarWithStatus connectionStatus="RECONNECTING" avatar={avatar} />,
};

export const Spectator = {
  name: "spectator",
  render: () => <AvatarWithStatus connectionStatus="CONNECTED" avatar={avatar} spectator />,
};
