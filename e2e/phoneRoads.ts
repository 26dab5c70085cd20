import { closedSearch } from "./phoneRoads/closedSearch";
import { friends } from "./phoneRoads/friends";
import { gamePage } from "./phoneRoads/gamePage";
import { lostLine } from "./phoneRoads/lostLine";
import { matching } from "./phoneRoads/matching";
import { notifications } from "./phoneRoads/notifications";
import { oldLinks } from "./phoneRoads/oldLinks";
import { pocket } from "./phoneRoads/pocket";
import { roomLink } from "./phoneRoads/roomLink";
import { sleepingPhone } from "./phoneRoads/sleepingPhone";
import { startsAnew } from "./phoneRoads/startsAnew";
import { tabs } from "./phoneRoads/tabs";

export const phoneRoads = [
  tabs,
  lostLine,
  friends,
  pocket,
  gamePage,
  roomLink,
  matching,
  sleepingPhone,
  notifications,
  oldLinks,
  startsAnew,
  closedSearch,
];
