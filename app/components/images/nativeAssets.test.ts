/*
 * Checks that the names of packaged images lead to the right sources, and that a file stands
 * behind each generated entry.
 */
import { existsSync } from "node:fs";
import { join } from "node:path";
import { generatedNativeAssets } from "./generatedNativeAssets";
import { nativeAssets } from "./nativeAssets";
import { packagedImageUri } from "./packagedImageUri";

it("finds a packaged image by the name that the phone has for it", () => {
  expect(nativeAssets.artNewAvatars).toEqual({ uri: "art_new_avatars" });
  expect(nativeAssets.iconCoreQRCode).toEqual({ uri: "icon_core_q_r_code" });
  const { artNoGamePreview, artCake } = generatedNativeAssets;
  // On iOS the JPG keeps its extension, while the PNG goes by its bare name.
  expect([artNoGamePreview, artCake].map((image) => packagedImageUri(image, "ios"))).toEqual([
    "art_no_game_preview.jpg",
    "art_cake",
  ]);
});

it("ships a file for every name", () => {
  const images = Object.values(generatedNativeAssets);
  const folder = join(__dirname, "../../../assets/packaged");
  // Compares the list of entries without a file to an empty one, so a failure names them.
  expect(images.filter(({ uri, extension }) => !existsSync(join(folder, `${uri}.${extension}`)))).toEqual([]);
});
