/** Ends the subscriptions to the phone's own call modules. There are none yet. */
export const unsubscribeNativeVoipModules = (): void => undefined;
