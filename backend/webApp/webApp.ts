/**
 * The web app's host: the pages that the app links to, what a browser shows of a shared link, and the single layers
 * that avatars are made of.
 */
import { join } from "node:path";
import { isPictureFormat, type AvatarPictures } from "../media/avatarPictures";
import { notFound } from "../server/answers";
import { findFile, isFile, sendFile, sendPicture } from "../server/files";
import type { Service } from "../server/service";

const pages = join(__dirname, "pages");
/** The pages share their fonts and their logo with the app. */
const assets = join(__dirname, "../../assets");

/** Whether it is a link to a friend, a group, a game or a room. */
const isSharedLink = (pathname: string) => /^\/(\w+\/)?[0-9a-f]{16}(-\w+)?\/?$/.test(pathname);

const findPage = (pathname: string) =>
  isSharedLink(pathname)
    ? join(pages, "open-in-plio.html")
    : [findFile(pages, `${pathname}.html`), findFile(pages, pathname), findFile(assets, pathname)].find(
        (file) => file && isFile(file),
      );

export const createWebApp = ({ layer }: Pick<AvatarPictures, "layer">): Service => ({
  request: async (request, response, { pathname }) => {
    const page = findPage(pathname);
    if (page) return sendFile(request, response, page);
    const [, name, format] = /^\/avatar\/([\w-]+)\.(\w+)$/.exec(pathname) ?? [];
    const picture = name && isPictureFormat(format) && (await layer(name, format));
    if (!picture) throw notFound(pathname);
    sendPicture(response, pathname, picture);
  },
});
