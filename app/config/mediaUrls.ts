/*
 * Builds addresses of pictures on the media host, choosing the file that suits the screen's
 * density.
 */
import { PixelRatio } from "react-native";
import { getHost, httpAddress, WENDLE_CONFIG } from "./stage";
import type { ApiStage } from "./stage";

/** The media host has pictures in three densities: `a.png`, `a.2x.png` and `a.3x.png`. */
export const getNerroUrl = (slug: string, pixelRatio: number, apiStage: ApiStage): string => {
  // Rounds up to the next density, at most 3: a ratio of 1.5 gives 2, and 2.625 gives 3.
  const density = pixelRatio > 2 ? 3 : pixelRatio > 1 ? 2 : 1;
  const isInOneVersion = /\.(svg|gif)$/.test(slug);
  // Inserts the density before the extension: `img/a.png` at 2 becomes `img/a.2x.png`.
  const path = isInOneVersion || density === 1 ? slug : slug.replace(/\.[^.]*$/, `.${density}x$&`);
  return httpAddress(getHost("media", apiStage), `/${path}`);
};

export const nerroUrlFromSlug = (slug: string): string =>
  getNerroUrl(slug, PixelRatio.get(), WENDLE_CONFIG.API_STAGE);

export const getFallbackGameLogoUrl = () => nerroUrlFromSlug("img/ui/icon_game_placeholder.png");
