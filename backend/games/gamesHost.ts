/** What stands behind the games' host: their pages, and the app's fonts for them. */
import { join } from "node:path";
import { serveFolder } from "../server/files";
import type { Service } from "../server/service";

const FONTS = "/fonts/";

export const createGamesHost = (project: string): Service => {
  const pages = serveFolder({ folder: join(project, "games") });
  const fonts = serveFolder({ folder: join(project, "assets/fonts") });
  return {
    request: (request, response, url) => {
      // An Android phone lets a page use the microphone that the app may use, unless the page's own host forbids it.
      response.setHeader("permissions-policy", "microphone=(), camera=()");
      return url.pathname.startsWith(FONTS)
        ? fonts(request, response, new URL(url.pathname.slice(FONTS.length - 1), url.origin))
        : pages(request, response, url);
    },
  };
};
