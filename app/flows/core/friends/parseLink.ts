/** What the path of a share link says: "/game/k7q-3f" is the action "game", the key "k7q" and the extra "3f". */
export const parseLink = ({ pathname }: URL): { action?: string; key: string; extra?: string } | null => {
  const [, action, key, extra] = /^\/(?:(.+)\/)?(.+?)(?:-(.*?))?\/?$/.exec(pathname) ?? [];
  return key ? { action, key, extra } : null;
};
