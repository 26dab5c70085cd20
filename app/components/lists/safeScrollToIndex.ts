import { logAnything } from "@/logging/logAnything";

type ScrollParams = { index: number; animated?: boolean; viewPosition?: number; viewOffset?: number };

type ScrollableList = {
  props: { id?: string; data?: ArrayLike<unknown> | null };
  scrollToIndex: (params: ScrollParams) => void;
};

/** For a missing row, `scrollToIndex` would throw. This logs it instead, and the list stays where it is. */
export const safeScrollToIndex = (list: ScrollableList | null | undefined, params: ScrollParams) => {
  const rowCount = list?.props.data?.length ?? 0;
  if (list && params.index < rowCount) return list.scrollToIndex(params);
  logAnything("INFO", {
    action: "scrollToIndex",
    msg: "SCROLL_TO_INDEX_OUT_OF_BOUNDS",
    info: { id: list?.props.id, index: params.index, rowCount },
  });
};
