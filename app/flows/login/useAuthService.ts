/** Keeps the sign-in service running. There is none yet: nobody can sign in. */
export const useAuthService = (): void => undefined;
