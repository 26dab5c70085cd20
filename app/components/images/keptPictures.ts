/** How many pictures stay in memory; some fifteen megabytes when all are avatars. */
const MOST = 1000;

const kept = new Map<string, HTMLImageElement>();

/** The browser forgets a picture when no view shows it, and freeing many at once stops a list that scrolls. */
export const keepPicture = (uri: string) => {
  const picture = kept.get(uri) ?? Object.assign(new Image(), { src: uri });
  // The latest stands last.
  kept.delete(uri);
  kept.set(uri, picture);
  const [oldest] = kept.keys();
  if (kept.size > MOST && oldest !== undefined) kept.delete(oldest);
};

export const isPictureKept = (uri: string) => kept.has(uri);
