/** Registers the handlers of pushes and notifications in the background. Pushes are not handled yet. */
export const backgroundPushNotifications = async (): Promise<void> => undefined;
