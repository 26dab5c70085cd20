/** Plays the flight of gems that were claimed. None fly yet. */
export const GemsClaimAnimations = () => null;
