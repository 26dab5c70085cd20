import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import type { SocketConnectionStatus } from "@/roomEngine/socket/socketTypes";
import { JoiningOverlay } from "./components/JoiningOverlay";
import { ReconnectingMessage } from "./components/ReconnectingMessage";

/** Lies over the whole room for as long as nobody in it can be reached. */
export const ConnectionOverlay = ({ status }: { status: SocketConnectionStatus | null }) => {
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  if (!status || status === "CONNECTED") return null;
  if (status === "CONNECTING") return <JoiningOverlay avatar={currentUser?.userProfileEditable?.avatar} />;
  return <ReconnectingMessage connectionStatus={status} />;
};
