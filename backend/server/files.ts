/** Serves a folder. If it has "x.ts" in place of a wanted "x.js", that is bundled on request. */
import { createReadStream, existsSync, statSync } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, normalize, sep } from "node:path";
import { pipeline } from "node:stream/promises";
import { build } from "esbuild";
import { notFound } from "./answers";

const types: Record<string, string> = {
  ".css": "text/css; charset=utf-8",
  ".gif": "image/gif",
  ".html": "text/html; charset=utf-8",
  ".ico": "image/x-icon",
  ".jpg": "image/jpeg",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".map": "application/json; charset=utf-8",
  ".mp3": "audio/mpeg",
  ".ogg": "audio/ogg",
  ".otf": "font/otf",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".ttf": "font/ttf",
  ".txt": "text/plain; charset=utf-8",
  ".wasm": "application/wasm",
  ".wav": "audio/wav",
  ".webp": "image/webp",
  ".woff2": "font/woff2",
};

/** The file that a path names inside the folder; null for anything outside it. */
export const findFile = (folder: string, pathname: string): string | null => {
  let path;
  try {
    path = decodeURIComponent(pathname);
  } catch {
    return null;
  }
  if (path.includes("\0")) return null;
  const file = normalize(join(folder, path, path.endsWith("/") ? "index.html" : ""));
  return file.startsWith(normalize(folder + sep)) ? file : null;
};

export const isFile = (file: string) => {
  try {
    return statSync(file).isFile();
  } catch {
    // Missing, or a name that no file can have.
    return false;
  }
};

/** A build puts a hash of the content into the names of its files, so that browsers may keep them for good. */
const isNamedByContent = /[.-][0-9a-f]{32}\.\w+$/;

export const sendFile = async (
  { method }: IncomingMessage,
  response: ServerResponse,
  file: string,
  headers: Record<string, string> = {},
) => {
  response.writeHead(200, {
    "content-type": types[extname(file)] ?? "application/octet-stream",
    "content-length": statSync(file).size,
    "cache-control": isNamedByContent.test(file) ? "public, max-age=31536000, immutable" : "no-cache",
    ...headers,
  });
  if (method === "HEAD") response.end();
  else await pipeline(createReadStream(file), response);
};

/** Sends a picture that was drawn for this path. `extname` would find no type in the name ".jpg". */
export const sendPicture = (response: ServerResponse, pathname: string, picture: Buffer) => {
  response.writeHead(200, {
    "content-type": types[pathname.slice(pathname.lastIndexOf("."))],
    "content-length": picture.length,
    "cache-control": "public, max-age=3600",
  });
  response.end(picture);
};

const sendBundle = async (response: ServerResponse, file: string) => {
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    format: "esm",
    sourcemap: "inline",
    write: false,
    logLevel: "silent",
  });
  response.writeHead(200, { "content-type": types[".js"], "cache-control": "no-cache" });
  response.end(outputFiles[0]?.text);
};

type Folder = {
  folder: string;
  /** The answer for unknown paths without an extension, which are screens of the app. */
  fallback?: string;
};

export const serveFolder =
  ({ folder, fallback }: Folder) =>
  async (request: IncomingMessage, response: ServerResponse, { pathname }: URL) => {
    const file = findFile(folder, pathname);
    if (!file) throw notFound(pathname);
    const source = file.replace(/\.js$/, ".ts");
    if (isFile(file)) await sendFile(request, response, file);
    else if (source !== file && existsSync(source)) await sendBundle(response, source);
    else if (fallback && !extname(file) && isFile(join(folder, fallback)))
      await sendFile(request, response, join(folder, fallback));
    else throw notFound(pathname);
  };
