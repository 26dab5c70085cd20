/** The first steps of a new user, above the app. There are none yet. */
export const OnboardingOverlay = () => null;
