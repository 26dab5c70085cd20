/** The token in a room's address, and its lifetime. */
type Claims = { exp?: unknown; iat?: unknown };

/** The first "token=" of the address, up to the next "&". */
export const findRoomToken = (url: string): string | null => /token=([^&]*)/.exec(url)?.[1] || null;

export const withoutRoomToken = (url: string) =>
  url.replace(/([?&])token=[^&]*&?/, "$1").replace(/[?&]$/, "");

const readClaims = (token: string): Claims | null => {
  try {
    const payload = token.split(".")[1] ?? "";
    return JSON.parse(atob(payload.replace(/-/g, "+").replace(/_/g, "/")));
  } catch {
    return null;
  }
};

/** Null if the token has no lifetime. Measured from the socket's creation, because the phone's clock may be wrong. */
export const isTokenValidButExpired = (
  token: string | null,
  secondsSinceCreation: number,
): boolean | null => {
  const claims = token ? readClaims(token) : null;
  if (typeof claims?.exp !== "number" || typeof claims.iat !== "number") return null;
  return secondsSinceCreation > claims.exp - claims.iat;
};
