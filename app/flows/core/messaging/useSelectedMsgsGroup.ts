import { useTypedSelector } from "@/store/useTypedSelector";
import { useGroupQuery } from "./useGroupQuery";

/** The group of the open conversation; none until two friends have exchanged a first message. */
export const useSelectedMsgsGroup = () =>
  useGroupQuery({ id: useTypedSelector(({ msgs }) => msgs.selectedGroupId), fetchPolicy: "cache-first" });
