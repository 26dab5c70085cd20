/** Serves the games' host: their pages, and the app's fonts and texts for them. */
import { join } from "node:path";
import { serveFolder } from "../server/files";
import type { Service } from "../server/service";

const shared = { fonts: "assets/fonts", texts: "app/locale" };

export const createGamesHost = (project: string): Service => {
  const pages = serveFolder({ folder: join(project, "games") });
  const sharedFolders = Object.entries(shared).map(
    ([name, folder]) => [`/${name}`, serveFolder({ folder: join(project, folder) })] as const,
  );
  return {
    request: (request, response, url) => {
      // An Android phone lets a page use the microphone that the app may use, unless the page's own host forbids it.
      response.setHeader("permissions-policy", "microphone=(), camera=()");
      // Games, and frames inside them, may not open dialogs above the app or new windows, nor start downloads.
      response.setHeader("content-security-policy", "sandbox allow-scripts allow-same-origin allow-forms");
      const [name, serve] = sharedFolders.find(([start]) => url.pathname.startsWith(`${start}/`)) ?? [];
      return name && serve
        ? serve(request, response, new URL(url.pathname.slice(name.length), url.origin))
        : pages(request, response, url);
    },
  };
};
