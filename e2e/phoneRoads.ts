import { friends } from "./phoneRoads/friends";
import { lostLine } from "./phoneRoads/lostLine";
import { matching } from "./phoneRoads/matching";
import { pocket } from "./phoneRoads/pocket";
import { roomLink } from "./phoneRoads/roomLink";
import { tabs } from "./phoneRoads/tabs";

export const phoneRoads = [tabs, lostLine, friends, pocket, roomLink, matching];
