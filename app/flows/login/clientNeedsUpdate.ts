import { navigate } from "@/navigation/navigationService";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { store } from "@/store/atomStore";

/** The server no longer serves this version. Nobody is torn out of a room for that. */
export const sendOnClientNeedsUpdate = (_reason: { outdatedVersionType: string; source: string }) => {
  if (!store.get(isInRoomAtom)) navigate("UPDATE_REQUIRED", {});
};
