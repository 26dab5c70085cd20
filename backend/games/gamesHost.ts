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
      // As on a phone, a game runs in a process of its own: what it draws does not hold up the app.
      response.setHeader("origin-agent-cluster", "?1");
      return url.pathname.startsWith(FONTS)
        ? fonts(request, response, new URL(url.pathname.slice(FONTS.length - 1), url.origin))
        : pages(request, response, url);
    },
  };
};
