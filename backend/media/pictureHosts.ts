/*
 * Answers requests for pictures on two hosts, from files where they exist and otherwise by
 * drawing. The media host serves files and derives a game's logo from its preview; the asset host
 * serves quest pictures, emoji and whole avatars. Both end in a "not found" refusal when neither
 * way gives a picture. Only emoji pass through the gallery, which keeps them on disk.
 */
import { readFile } from "node:fs/promises";
import type { Parts } from "../parts";
import { notFound } from "../server/answers";
import { findFile, isFile, sendFile, sendPicture } from "../server/files";
import type { Service } from "../server/service";
import type { Game } from "../state/model";
import { isPictureFormat, type AvatarPictures } from "./avatarPictures";
import { drawPng, readEmojiVector, type Gallery } from "./drawing";
import { drawGameLogo } from "./gamePictures";

/**
 * The only widths that are drawn, which also bounds how many files the gallery keeps for an emoji.
 */
const EMOJI_SIZES = [72, 120, 360];

/** Phones ask for a picture in the density of their screen ("friend.2x.png"). Some exist only in one ("friend.png"). */
const findPicture = (folder: string, pathname: string) =>
  [pathname, pathname.replace(/\.[23]x(?=\.\w+$)/, "")]
    .map((path) => findFile(folder, path))
    .find((file) => file && isFile(file));

type Sources = {
  gallery: Gallery;
  avatarPictures: AvatarPictures;
  mediaFolder: string;
  questFolder: string;
};

export const createPictureHosts = (
  { store, avatars }: Parts,
  { gallery, avatarPictures, mediaFolder, questFolder }: Sources,
): Record<"media" | "assets", Service> => {
  const knownItems = new Set(avatars.items.map(({ id }) => id));

  /** The picture that a path of the asset host names, or null. */
  const drawAsset = async (pathname: string): Promise<Buffer | null> => {
    // Without a match the empty list leaves `code` and `size` undefined, and the next pattern gets
    // its turn.
    const [, code, size] = /^\/emoji\/([\dA-F-]+)\.(\d+)\.png$/.exec(pathname) ?? [];
    const vector = code && EMOJI_SIZES.includes(Number(size)) && readEmojiVector(code);
    // The name becomes a file path. It is used only once a vector was found, so `code` consists of
    // hexadecimal digits and hyphens.
    if (vector) return gallery.get(`emoji/${code}.${size}.png`, () => drawPng(vector, Number(size)));

    const [, ids, format] = /^\/avatar\/([\d-]{0,400})\.(\w+)$/.exec(pathname) ?? [];
    // Compared with undefined because an empty list of ids is valid: "/avatar/.jpg" shows just the
    // backdrop.
    if (ids !== undefined && isPictureFormat(format)) {
      // "336-103-335" becomes [336, 103, 335]. An empty piece becomes 0, and ids outside the
      // catalogue are dropped before drawing.
      const worn = ids.split("-").map(Number);
      return avatarPictures.flat(
        worn.filter((id) => knownItems.has(id)),
        format,
      );
    }
    return null;
  };

  /** The game whose logo the path of the media host names. */
  const findGameOfLogo = (pathname: string): Game | undefined => {
    const [, folder] = /^\/img\/apps\/([\w-]+)\/logo_color(?:\.[23]x)?\.png$/.exec(pathname) ?? [];
    const [, id] = /^\/games\/(\d+)\/logo\.png$/.exec(pathname) ?? [];
    // Ids are compared as text, so "/games/01/logo.png" does not find game 1.
    return store.state.games.find((game) => game.folder === folder || String(game.id) === id);
  };

  return {
    media: {
      request: async (request, response, { pathname }) => {
        // Files win: a logo that lies in the media folder is sent instead of a drawn one.
        const file = findPicture(mediaFolder, pathname);
        if (file) return sendFile(request, response, file);
        const game = findGameOfLogo(pathname);
        const preview = game && findPicture(mediaFolder, `/games/${game.folder}/preview.jpg`);
        if (!preview) throw notFound(pathname);
        sendPicture(response, pathname, drawGameLogo(await readFile(preview)));
      },
    },
    assets: {
      request: async (request, response, { pathname }) => {
        // The group keeps the slash before the name, as `findPicture` expects a path, and admits
        // no further folders.
        const [, questPicture] = /^\/quests(\/\w+\.\w+)$/.exec(pathname) ?? [];
        const file = questPicture && findPicture(questFolder, questPicture);
        if (file) return sendFile(request, response, file);
        const picture = await drawAsset(pathname);
        if (!picture) throw notFound(pathname);
        sendPicture(response, pathname, picture);
      },
    },
  };
};
