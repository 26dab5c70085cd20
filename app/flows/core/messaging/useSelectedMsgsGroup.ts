import { useTypedSelector } from "@/store/useTypedSelector";
import { useGroupQuery } from "./useGroupQuery";

/** The group of the open conversation. A new chat has none until the first message. */
export const useSelectedMsgsGroup = () =>
  useGroupQuery({ id: useTypedSelector(({ msgs }) => msgs.selectedGroupId), fetchPolicy: "cache-first" });
