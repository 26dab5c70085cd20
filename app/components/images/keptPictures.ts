/** How many pictures stay in memory; some fifteen megabytes when all are avatars. */
const MOST = 1000;

const kept = new Map<string, HTMLImageElement>();

/** Otherwise the browser frees pictures that no view shows, many at once, which makes a scrolling list stutter. */
export const keepPicture = (uri: string) => {
  const picture = kept.get(uri) ?? Object.assign(new Image(), { src: uri });
  // Moves the picture to the end: the first one is always the oldest.
  kept.delete(uri);
  kept.set(uri, picture);
  const [oldest] = kept.keys();
  if (kept.size > MOST && oldest !== undefined) kept.delete(oldest);
};

export const isPictureKept = (uri: string) => kept.has(uri);
