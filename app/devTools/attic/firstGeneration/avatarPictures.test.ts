/*
 * Checks which picture size fits a frame, and which pictures make up an avatar for each kind of
 * frame.
 */
import { getImgSources, getNearestSize } from "./avatarPictures";

// The shorter side counts: 56 × 1.59 = 89.04 fits 90, but 57 × 1.59 = 90.63 needs 165. Uncropped,
// 400 × 1.24 = 496 exceeds every size and falls back to 420.
test.each([
  [56, 60, true, 90],
  [57, 60, true, 165],
  [72, 300, false, 90],
  [400, 400, false, 420],
])("a place of %i by %i (cropped: %p) gets pictures of %i", (width, height, isCropped, size) => {
  expect(getNearestSize(width, height, isCropped)).toBe(size);
});

test.each([
  [true, false, null, ["item_1_90_cropped", "item_2_90"]],
  [true, true, null, ["item_2_90"]],
  [false, false, "item_1_90_full", ["item_2_90"]],
  [false, true, null, ["item_2_90"]],
])(
  "backgrounds depend on the frame (cropped: %p, transparent: %p)",
  (isCropped, isBackgroundTransparent, full, first) => {
    const { fullBgSrc, compositeSrcs } = getImgSources({
      width: 50,
      height: 50,
      isCropped,
      isBackgroundTransparent,
      avatarItemsIds: { background: 1, base: 2, expression: 3, hair: 4, headgear: 5, accessory: 6 },
      // Cuts the path down to the file name, without its extension.
      nerroUrlFromSlug: (path) => path.replace(/^img\/avatar_customization\/png\/(.*)\.png$/, "$1"),
    });
    expect(fullBgSrc).toBe(full);
    expect(compositeSrcs).toEqual([...first, "item_3_90", "item_4_90", "item_5_90", "item_6_90"]);
  },
);
