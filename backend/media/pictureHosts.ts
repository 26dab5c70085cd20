/** The hosts that pictures come from: media, assets, and the web app with the layers of avatars. */
import type { ServerResponse } from "node:http";
import type { Parts } from "../parts";
import { notFound } from "../server/answers";
import { findFile, isFile, sendFile } from "../server/files";
import type { Service } from "../server/service";
import type { AvatarPictures } from "./avatarPictures";
import { drawBackground, drawPng, readEmojiVector, type Gallery } from "./drawing";
import { drawGamePicture, isGamePicture } from "./gamePictures";

const EMOJI_SIZES = [72, 120, 360];

const sendPng = (response: ServerResponse, picture: Buffer) => {
  response.writeHead(200, {
    "content-type": "image/png",
    "content-length": picture.length,
    "cache-control": "public, max-age=3600",
  });
  response.end(picture);
};

/** Raster pictures may stand there in one density only; phones ask for the one that suits their screen. */
const findPicture = (folder: string, pathname: string) =>
  [pathname, pathname.replace(/\.[23]x(?=\.\w+$)/, "")]
    .map((path) => findFile(folder, path))
    .find((file) => file && isFile(file));

type Sources = { gallery: Gallery; avatarPictures: AvatarPictures; mediaFolder: string };

export const createPictureHosts = (
  { store, avatars }: Parts,
  { gallery, avatarPictures, mediaFolder }: Sources,
): Record<"media" | "assets" | "app", Service> => {
  const knownItems = new Set(avatars.items.map(({ id }) => id));

  /** What the path of the asset host names; null for nothing. */
  const drawAsset = async (pathname: string): Promise<Buffer | null> => {
    const [, code, size] = /^\/emoji\/([\dA-F-]+)\.(\d+)\.png$/.exec(pathname) ?? [];
    const vector = code && EMOJI_SIZES.includes(Number(size)) && readEmojiVector(code);
    if (vector) return gallery.get(`emoji/${code}.${size}.png`, () => drawPng(vector, Number(size)));

    const [, ids] = /^\/avatar\/([\d-]{0,400})\.(?:jpg|png)$/.exec(pathname) ?? [];
    if (ids !== undefined) {
      const worn = ids.split("-").map(Number);
      return avatarPictures.flat(worn.filter((id) => knownItems.has(id)));
    }
    const [, from, to] = /^\/backgrounds\/([\da-f]{6})-([\da-f]{6})\.png$/.exec(pathname) ?? [];
    return from && to ? drawBackground(from, to) : null;
  };

  return {
    media: {
      request: async (request, response, { pathname }) => {
        const file = findPicture(mediaFolder, pathname);
        if (file) return sendFile(request, response, file);
        const [, id, picture] = /^\/games\/(\d+)\/(\w+)\.png$/.exec(pathname) ?? [];
        const game = store.state.games.find((candidate) => String(candidate.id) === id);
        if (!game || !isGamePicture(picture)) throw notFound(pathname);
        const name = `games/${game.emoji}-${picture}.png`;
        sendPng(response, await gallery.get(name, () => drawGamePicture(game, picture)));
      },
    },
    assets: {
      request: async (_request, response, { pathname }) => {
        const picture = await drawAsset(pathname);
        if (!picture) throw notFound(pathname);
        sendPng(response, picture);
      },
    },
    app: {
      request: async (_request, response, { pathname }) => {
        const [, file] = /^\/avatar\/([\w-]+\.(?:png|jpg))$/.exec(pathname) ?? [];
        const picture = file && (await avatarPictures.layer(file));
        if (!picture) throw notFound(pathname);
        sendPng(response, picture);
      },
    },
  };
};
