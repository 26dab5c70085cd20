import { palette } from "@/components/tokens/palette";
import { headerHeight } from "../tokens/headerSizes";

/** `offset` is the upper end of the spinner's way: by default the lower edge of the header. */
export const refreshControlProps = (onRefresh: () => void, refreshing: boolean, offset = headerHeight) => ({
  onRefresh,
  refreshing,
  progressViewOffset: offset,
  colors: [palette.plum],
  progressBackgroundColor: palette.white,
  tintColor: palette.white,
});
