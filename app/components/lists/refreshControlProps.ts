import { palette } from "@/components/tokens/palette";
import { headerHeight } from "../tokens/headerSizes";

/** The spinner comes out from under the header unless the caller says where. */
export const refreshControlProps = (onRefresh: () => void, refreshing: boolean, offset = headerHeight) => ({
  onRefresh,
  refreshing,
  progressViewOffset: offset,
  colors: [palette.plum],
  progressBackgroundColor: palette.white,
  tintColor: palette.white,
});
