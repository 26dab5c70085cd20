import type { Mailbox } from "./accounts/mailbox";
import type { Controls } from "./control/controls";
import type { LogRecords } from "./functions/logRecords";
import type { Avatars } from "./media/avatars";
import type { Presence } from "./people/presence";
import type { Pushes } from "./pushes/pushes";
import type { Rooms } from "./rooms/rooms";
import type { Attempts } from "./server/attempts";
import type { Addresses } from "./server/hosts";
import type { Store } from "./state/store";
import type { Tokens } from "./state/tokens";
import type { Updates } from "./updates/updates";

/** What the services of the backend share. */
export type Parts = {
  attempts: Attempts;
  /** Counts the friend tags that are typed on a device, so that nobody can find people by guessing. */
  mayTypeTag: (deviceId: string) => boolean;
  addresses: Addresses;
  store: Store;
  tokens: Tokens;
  controls: Controls;
  mailbox: Mailbox;
  presence: Presence;
  pushes: Pushes;
  rooms: Rooms;
  logRecords: LogRecords;
  updates: Updates;
  avatars: Avatars;
};
