/** The id of the account that a user token belongs to, or null if the token cannot be read. */
export const getUserIdOfToken = (token: string | null): number | null => {
  try {
    const claims = atob(token!.split(".")[1]!.replace(/-/g, "+").replace(/_/g, "/"));
    return (JSON.parse(claims) as { user_id?: number }).user_id ?? null;
  } catch {
    return null;
  }
};

export const isValidToken = (token: string | null | undefined): token is string =>
  Boolean(getUserIdOfToken(token ?? null));
